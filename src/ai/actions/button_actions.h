#pragma once

#include "ai/parameters/attack_range_info.h"
#include "ai/tree/node.h"
#include "engine/scene/ref.h"

// Buttons that are held for a few ticks.
namespace AISystem {

// Until it is cut off.
class ComboAttack final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.ComboAttack";

  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;
};

// Once; it runs on until it is cut off.
class DashAction final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DashAction";

  void OnEnter(AIAgent&) override { tick = 0; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  int tick = 0;
};

// The same to the back. The monster can turn to its target first.
class DashBackward final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DashBackward";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent&) override { hasPressed = false; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  void FaceTarget(AIAgent& agent) const;
  void Press(AIAgent& agent);
  static void Release(AIAgent& agent);

  bool dashBachwardTarget = false;
  bool hasPressed = false;
};

// Dashes, and attacks as soon as the target of the entry is in range.
class DashAttack final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DashAttack";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  bool IsTargetInRange(const AIAgent& agent);

  AttackRangeInfo attackRangeInfo;
  Engine::Ref<Entity> target;
  int tick = 0;
  int ticksSinceAttack = 0;  // 0 until it attacks
};

}  // namespace AISystem
