/*
 * Registers systems and runs their passes. Register files a system by its class for the lookups,
 * in the merged bag for loading and unloading, and in a layer of a stage for the passes. Update,
 * LateUpdate and Draw each walk the layers of their stage, and a layer's asynchronous systems have
 * finished before the next layer begins.
 */
#include "entity_world/systems/system_manager.h"

#include <fmt/format.h>

#include <future>

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

SystemManager::SystemManager(EntityWorld& owner) : world(owner) {}

void SystemManager::Register(std::shared_ptr<EntitySystem> system, GameLoopType stage, int layer,
                             ExecutionType executionType) {
  // Taken before the move below, which leaves `system` empty.
  EntitySystem* const registered = system.get();
  // The key is the object's dynamic class, so a lookup by a base class doesn't find it.
  systems[typeid(*registered)].push_back(std::move(system));
  // A system that is registered for a further layer keeps its bit and its entities; joining again
  // would replace both.
  if (!mergedBag.Contains(registered)) {
    mergedBag.Add(registered);
    registered->JoinWorld(world, nextBit++);
  }
  // The layer is made at its first use. The map is ordered by number, so layer -1 runs before
  // layer 0.
  Bag<EntitySystem*>& neighbours =
      stages.at(static_cast<std::size_t>(stage))[layer].at(static_cast<std::size_t>(executionType));
  if (!neighbours.Contains(registered)) neighbours.Add(registered);
}

const std::vector<std::shared_ptr<EntitySystem>>& SystemManager::SystemsOfClass(
    const std::type_info& type) const {
  // Static, so that a reference to it can be returned when the class is unknown.
  static const std::vector<std::shared_ptr<EntitySystem>> none;
  const auto found = systems.find(type);
  return found == systems.end() ? none : found->second;
}

EntitySystem& SystemManager::OnlySystemOfClass(const std::type_info& type) const {
  const auto& candidates = SystemsOfClass(type);
  if (candidates.empty()) {
    throw Engine::KeyNotFoundException(
        fmt::format("No system of type {} is registered", Engine::DebugName(type)));
  }
  if (candidates.size() > 1) {
    throw Engine::Exception(
        fmt::format("System list contains more than one element of type {}", Engine::DebugName(type)));
  }
  return *candidates.front();
}

void SystemManager::Update() { Process(GameLoopType::Update); }

void SystemManager::LateUpdate() { Process(GameLoopType::LateUpdate); }

void SystemManager::Draw() { Process(GameLoopType::Draw); }

void SystemManager::Process(GameLoopType stage) {
  for (const auto& [number, layer] : stages.at(static_cast<std::size_t>(stage))) {
    const auto& [synchronous, asynchronous] = layer;
    for (EntitySystem* const system : synchronous) system->Process();
    if (!asynchronous.IsEmpty()) ProcessAtOnce(asynchronous);
  }
}

void SystemManager::ProcessAtOnce(const Bag<EntitySystem*>& neighbours) {
  std::vector<std::future<void>> passes;
  for (EntitySystem* const system : neighbours) {
    // The policy is named because the default one may put a pass off until get, and the passes
    // would then run one after another.
    passes.push_back(std::async(std::launch::async, [system] { system->Process(); }));
  }
  // A failure passes on when all have finished: the futures wait in their destructors.
  for (std::future<void>& pass : passes) pass.get();
}

void SystemManager::InitializeAll() {
  for (EntitySystem* const system : mergedBag) system->LoadContent();
}

void SystemManager::TerminateAll() {
  for (EntitySystem* const system : mergedBag) system->UnloadContent();
  // With the bag empty, a second call unloads nothing.
  mergedBag.Clear();
}
