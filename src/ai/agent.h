#pragma once

#include <memory>

#include "ai/blackboard.h"
#include "engine/core/event.h"
#include "entity_world/entities/entity.h"

class MovementComponent;
class PromiseWorld;

namespace HeroStateMachines {
class DefaultUserInput;
}

namespace AISystem {

class AIAsset;
struct BehaviourTree;

// A monster's mind: its own copy of a behaviour tree, what the tree remembers, and a clock that runs only
// while it thinks.
class AIAgent {
 public:
  // Without a tree, only its clock runs.
  AIAgent(Entity& self, const AIAsset* asset, PromiseWorld& world, float aggressiveValue);
  ~AIAgent();

  void Start();
  void Update(float deltaTime);  // a failure in the tree is logged, and it starts from its root next time

  Engine::Event<float> beforeUpdate;  // of a tree
  Engine::Event<float> afterUpdate;

  // Whom it steers, and with what. Each fails when it is missing.
  Entity& Self() const { return *self; }
  bool IsSelf(const Entity& entity) const { return self.Get() == &entity; }
  MovementComponent& Movement() const;
  HeroStateMachines::DefaultUserInput& Input() const;

  // Whom it is after; none when nobody is, or is any more.
  Entity* Target() const;
  void SetTarget(Entity* target);

  PromiseWorld& World() const { return world; }

  // What it remembers.
  AIBlackboard& AiBlackboard() { return blackboard; }
  const AIBlackboard& AiBlackboard() const { return blackboard; }

  // Its clock, in seconds. States and cooldowns end at a time on it; those that never began, at 0.
  float GetLifeTime() const { return lifeTime; }
  float EndOf(const std::string& name) const { return blackboard.GetValue<float>(name); }
  void BeginState(const std::string& name, float duration);  // nothing without a name

 private:
  void Tick(float deltaTime);

  Engine::Ref<Entity> self;
  PromiseWorld& world;
  AIBlackboard blackboard;
  float lifeTime = 0;
  std::unique_ptr<BehaviourTree> btInstance;
};

}  // namespace AISystem
