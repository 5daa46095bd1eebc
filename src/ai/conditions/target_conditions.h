#pragma once

#include <array>

#include "ai/hit_listener.h"
#include "ai/parameters/attack_range_info.h"
#include "ai/parameters/target_info.h"
#include "ai/tree/node.h"
#include "engine/scene/ref.h"

// Whom the monster is after, and how that one is. Without a target, what is asked about it is false.
namespace AISystem {

// ---- looking for one ----

class TargetSearchCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  Entity* FindTarget(const AIAgent& agent) const;

 private:
  ViewRangeValue viewRange;
  TargetInfo targetInfo;
};

// From then on the monster is after it.
class FoundTargetCondition final : public TargetSearchCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FoundTargetCondition";

  bool Evaluate(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  Engine::Ref<Entity> found;
};

class NotFoundTargetCondition final : public TargetSearchCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotFoundTargetCondition";
  bool Evaluate(AIAgent& agent, float) override { return FindTarget(agent) == nullptr; }
};

// ---- where it is ----

class TargetBehindCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetBehindCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class TargetRangeCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent) override { range.attackRangeInfo.OnEnter(agent); }

 protected:
  TargetRange range;
};

class TargetInRangeCondition final : public TargetRangeCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetInRangeCondition";
  bool Evaluate(AIAgent& agent, float) override { return range.HasTarget(agent); }
};

class TargetOutOfRangeCondition final : public TargetRangeCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetOutOfRangeCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// On the map.
class TargetPositionInRangeCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetPositionInRangeCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  RandomValue positionX{0, 0};
  RandomValue positionY{0, 1};
};

// The monster's feet against a height above the target's head.
class TargetHeadCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  float HeightAboveHead(const AIAgent& agent);

 private:
  RandomValue offset{0, 0};
};

class HigherThanTargetHeadCondition final : public TargetHeadCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.HigherThanTargetHeadCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class LowerThanTargetHeadCondition final : public TargetHeadCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.LowerThanTargetHeadCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// ---- what happens to it ----

// In one of the states that are ticked.
class TargetInStateCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetInStateCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  static constexpr std::size_t stateCount = 14;

  bool requireIsApproach = false;  // for the states in which it moves
  std::array<bool, stateCount> isChecked{};
};

// Has been hit since the node's last reset. Each hit makes the answer wait for one tick.
class TargetBehitCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetBehitCondition";

  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  bool Evaluate(AIAgent&, float) override { return behit; }

 private:
  HitListener hits;
  bool behit = false;
  bool hasToWait = false;
};

}  // namespace AISystem
