#pragma once

#include "ai/hit_listener.h"
#include "ai/parameters/attack_range_info.h"
#include "ai/parameters/target_info.h"
#include "ai/tree/node.h"
#include "engine/scene/ref.h"

namespace AISystem {

// ---- time ----

// The node is cut off when it has run for so many seconds.
class DurationConstaint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.DurationConstaint";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  RandomValue durationValue;
  float elapsed = 0;
};

// After a while, the node is cut off by chance.
class RandomFailureConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RandomFailureConstraint";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  bool Fails() const;

  RandomValue delayEnableAfterEnter;
  float rate = 100;                 // percent for each roll, and one more; 0 always fails
  float intervalResetRate = 0.02f;  // seconds between two rolls
  float elapsed = 0;
  float untilNextRoll = 0;
};

// Of the node or, under any other key than "self", of the monster.
class CooldownConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.CooldownConstraint";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  std::string key = "self";
};

class NotFinishCooldownConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotFinishCooldownConstraint";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  std::string key = "self";
};

// ---- the monster ----

class NotInStateConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotInStateConstraint";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  std::string stateName = "normal";
};

// Would take up a run.
class CanInputConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.CanInputConstraint";
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;
};

// Hasn't been hit since the node was entered.
class NoBehitConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NoBehitConstraint";

  void OnStart(AIAgent& agent, AINode& node) override;
  void OnEnter(AIAgent&, AINode&) override { behit = false; }
  bool Evaluate(AIAgent&, AINode&, float) override { return !behit; }
  void OnExit(AIAgent&, AINode&) override { behit = false; }

 private:
  HitListener hits;
  bool behit = false;
};

// ---- its target ----

// There is nobody to go after. The attack range that its files have makes no difference.
class NoTargetInRangeConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NoTargetInRangeConstraint";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;

 private:
  ViewRangeValue viewRange;
  TargetInfo targetInfo;
};

class TargetBehindConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetBehindConstraint";
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;
};

class TargetRangeConstraint : public Constraint {
 public:
  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode&) override { range.attackRangeInfo.OnEnter(agent); }

 protected:
  TargetRange range;
};

class TargetInRangeConstraint final : public TargetRangeConstraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetInRangeConstraint";
  bool Evaluate(AIAgent& agent, AINode&, float) override { return range.HasTarget(agent); }
};

class TargetOutOfRangeConstraint final : public TargetRangeConstraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetOutOfRangeConstraint";
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;
};

// The node is cut off when the target comes near on purpose, and the monster is in a state for a while then.
class TargetNotApproachConstraint final : public Constraint {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.TargetNotApproachConstraint";

  void Members(Engine::MemberList& members) override;
  void OnEnter(AIAgent& agent, AINode& node) override;
  bool Evaluate(AIAgent& agent, AINode& node, float deltaTime) override;
  void OnExit(AIAgent& agent, AINode& node) override;

 private:
  bool IsApproaching(const AIAgent& agent) const;

  AttackRangeInfo attackRangeInfo;
  std::string stateName = "normal";
  float stateDuration = 0;
  Engine::Ref<Entity> target;  // of the entry
  bool staysAway = false;      // when there was a target last
};

}  // namespace AISystem
