#pragma once

#include <array>
#include <map>
#include <memory>
#include <typeindex>
#include <utility>
#include <vector>

#include "entity_world/entities/bag.h"
#include "entity_world/systems/entity_system.h"

enum class GameLoopType { Update, LateUpdate, Draw };

// Asynchronous systems of a layer run after its synchronous ones, all at the same time on threads of their
// own. Nothing that they share is locked: they must not change entities, components or the world.
enum class ExecutionType { Synchronous, Asynchronous };

// Owns a world's systems and runs them: stage by stage, in a stage by ascending layer, in a layer in order of
// registration.
class SystemManager {
 public:
  explicit SystemManager(EntityWorld& owner);

  // The same system may be registered for several layers and stages.
  template <class T>
  T& SetSystem(std::shared_ptr<T> system, GameLoopType stage, int layer,
               ExecutionType executionType = ExecutionType::Synchronous);

  // The one system of exactly this class; fails when there is none or more than one.
  template <class T>
  T& GetSystem() const;
  template <class T>
  std::vector<T*> GetSystems() const;
  const Bag<EntitySystem*>& Systems() const { return mergedBag; }  // in order of registration

  void Update();
  void LateUpdate();
  void Draw();

  void InitializeAll();
  void TerminateAll();  // the systems go on running, but hear of no further entities

 private:
  using SystemLayer = std::array<Bag<EntitySystem*>, 2>;  // by execution type
  using Stage = std::map<int, SystemLayer>;

  void Register(std::shared_ptr<EntitySystem> system, GameLoopType stage, int layer,
                ExecutionType executionType);
  const std::vector<std::shared_ptr<EntitySystem>>& SystemsOfClass(const std::type_info& type) const;
  EntitySystem& OnlySystemOfClass(const std::type_info& type) const;
  void Process(GameLoopType stage);
  static void ProcessAtOnce(const Bag<EntitySystem*>& neighbours);

  EntityWorld& world;
  std::map<std::type_index, std::vector<std::shared_ptr<EntitySystem>>> systems;
  Bag<EntitySystem*> mergedBag;
  std::array<Stage, 3> stages;  // by GameLoopType
  int nextBit = 0;
};

template <class T>
T& SystemManager::SetSystem(std::shared_ptr<T> system, GameLoopType stage, int layer,
                            ExecutionType executionType) {
  T& registered = *system;
  Register(std::move(system), stage, layer, executionType);
  return registered;
}

template <class T>
T& SystemManager::GetSystem() const {
  return static_cast<T&>(OnlySystemOfClass(typeid(T)));
}

template <class T>
std::vector<T*> SystemManager::GetSystems() const {
  std::vector<T*> found;
  for (const auto& system : SystemsOfClass(typeid(T))) found.push_back(static_cast<T*>(system.get()));
  return found;
}
