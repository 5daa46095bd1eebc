#pragma once

#include <memory>

#include "ai/blackboard.h"
#include "engine/core/event.h"
#include "engine/scene/ref.h"

class Entity;
class PromiseWorld;

namespace AISystem {

class AIAsset;
class BehaviourTree;

// A monster's mind: its own copy of a behaviour tree, what the tree remembers, and a clock that runs only
// while it thinks.
class AIAgent {
 public:
  // Without a tree, only its clock runs.
  AIAgent(Entity& self, std::shared_ptr<const AIAsset> asset, PromiseWorld& world, float aggressiveValue);
  ~AIAgent();

  void Start();
  void Update(float deltaTime);  // a failure in the tree is logged, and it starts from its root next time

  Entity& Self() const;
  PromiseWorld& World() const { return world; }
  AIBlackboard& AiBlackboard() { return blackboard; }
  const AIBlackboard& AiBlackboard() const { return blackboard; }
  float GetLifeTime() const { return lifeTime; }  // seconds

  Engine::Event<float> beforeUpdate;
  Engine::Event<float> afterUpdate;

 private:
  void Tick(float deltaTime);

  Engine::Ref<Entity> self;
  PromiseWorld& world;
  std::unique_ptr<BehaviourTree> btInstance;
  AIBlackboard blackboard;
  float lifeTime = 0;
};

}  // namespace AISystem
