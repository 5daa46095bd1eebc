/*
 * Ties one entity to its running tree and to the blackboard that the tree's nodes share. The
 * constructor builds the tree and stores the basic facts, so that they are there when Start
 * reaches the nodes. After that each Update moves the clock on and runs the root once, between two
 * events.
 */
#include "ai/agent.h"

#include "ai/tree/ai_asset.h"
#include "character_control/hero_state_machine_component.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/dlog.h"

namespace AISystem {

AIAgent::AIAgent(Entity& steered, const AIAsset* asset, PromiseWorld& home, float aggressiveValue)
    : self(steered), world(home) {
  if (asset != nullptr) btInstance = asset->CreateRuntimeTree(aggressiveValue);
  blackboard.SetValue<Engine::Ref<Entity>>(self, BlackboardKey::ENTITY_SELF);
  blackboard.SetValue<PromiseWorld*>(&world, BlackboardKey::PROMISE_WORLD);
  blackboard.SetValue<glm::vec2>(Movement().Position(), BlackboardKey::SPAWN_POSITION);
  blackboard.SetValue<AIPhase>(AIPhase::Phase1, BlackboardKey::AI_PHASE_KEY);
}

// Defined here because the header only declares BehaviourTree, and the unique_ptr needs the whole
// type to delete it.
AIAgent::~AIAgent() = default;

void AIAgent::Start() {
  if (btInstance != nullptr) btInstance->root.Start(*this);
}

void AIAgent::Update(float deltaTime) {
  DLog::Guarded([&] { Tick(deltaTime); });
}

void AIAgent::Tick(float deltaTime) {
  // The clock moves before anything can return or fail, so states and cooldowns run out even
  // without a tree.
  lifeTime += deltaTime;
  if (btInstance == nullptr) return;
  beforeUpdate.Raise(deltaTime);
  Root& root = btInstance->root;
  // A root that has finished is reset and begins anew in this same tick; a running one goes on
  // where it was.
  if (root.Status() != NodeStatus::Running) root.OnReset();
  root.Run(*this, deltaTime);
  afterUpdate.Raise(deltaTime);
}

MovementComponent& AIAgent::Movement() const { return Self().Require<MovementComponent>(); }

HeroStateMachines::DefaultUserInput& AIAgent::Input() const {
  return Self().Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
}

Entity* AIAgent::Target() const {
  return blackboard.GetValue<Engine::Ref<Entity>>(BlackboardKey::GLOBAL_TARGET).Get();
}

void AIAgent::SetTarget(Entity* target) {
  blackboard.SetValue<Engine::Ref<Entity>>(target, BlackboardKey::GLOBAL_TARGET);
}

void AIAgent::BeginState(const std::string& name, float duration) {
  // Stores the end, not the length: at 12 seconds a state of 3 ends at 15. It must be stored as a
  // float, since EndOf looks only among floats. A second call under the same name replaces the
  // end.
  if (!name.empty()) blackboard.SetValue<float>(lifeTime + duration, name);
}

}  // namespace AISystem
