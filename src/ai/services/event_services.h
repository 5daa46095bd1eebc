#pragma once

#include "ai/hit_listener.h"
#include "ai/tree/node.h"
#include "engine/scene/ref.h"
#include "entity_world/movement/direction.h"

// What happens in the fight while a node is active puts the monster into a state.
namespace AISystem {

class StateService : public Service {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  void BeginState(AIAgent& agent) const;

 private:
  std::string stateName = "normal";
  float stateDuration = 0;
};

// ---- the monster is hit ----

// At the first hit since the entry.
class SetStateWhenBehitService final : public StateService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateWhenBehitService";

  void OnStart(AIAgent& agent, AINode& node) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  void OnExecute(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  HitListener hits;
  bool behit = false;
  bool hasExcute = false;
};

// Each tick with hits lets a state or cooldown end sooner.
class DecreaseCooldownWhenBeHitService final : public Service {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DecreaseCooldownWhenBeHitService";

  void Members(Engine::MemberList& members) override;
  void OnStart(AIAgent& agent, AINode& node) override;
  void OnEnter(AIAgent&, AINode&) override { behit = false; }
  void OnExecute(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  std::string stateName = "normal";
  float valuePerHit = 0;  // seconds
  HitListener hits;
  bool behit = false;
};

// ---- its target moves ----

// As long as the target does, and for a while after.
class TargetWatchingService : public StateService {
 public:
  explicit TargetWatchingService(std::string_view watchedState) : targetState(watchedState) {}

  void Members(Engine::MemberList& members) override;
  void OnExecute(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  std::string_view targetState;
  bool isCheckApproach = true;  // only on its way to the monster
};

class SetStateWhenTargetDash final : public TargetWatchingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateWhenTargetDash";
  SetStateWhenTargetDash();
};

class SetStateWhenTargetJump final : public TargetWatchingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateWhenTargetJump";
  SetStateWhenTargetJump();
};

class SetStateWhenTargetRun final : public TargetWatchingService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateWhenTargetRun";
  SetStateWhenTargetRun();
};

// Once, when it has got to the monster's other side since the entry.
class SetStateWhenTargetRunBehind final : public StateService {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.SetStateWhenTargetRunBehind";

  void OnEnter(AIAgent& agent, AINode& node) override;
  void OnExecute(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  Engine::Ref<Entity> target;  // of the entry
  Direction direction = Direction::Right;
  bool hasExcute = false;
};

}  // namespace AISystem
