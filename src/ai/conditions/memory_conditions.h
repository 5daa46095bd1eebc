#pragma once

#include "ai/tree/node.h"

// What the monster's blackboard says.
namespace AISystem {

// A cooldown is over, or will be within a time.
class CooldownCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.CooldownCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  std::string key = "self";  // a name like any other: conditions don't know their node's own cooldowns
  float cdToPass = 0;
};

// A cooldown goes on, or has never begun.
class NotFinishCooldownCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotFinishCooldownCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  std::string key = "self";
};

// At the moment in which a state ends, the monster is in it and isn't.
class StateCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  std::string stateName = "normal";
};

class InStateCondition final : public StateCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.InStateCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class NotInStateCondition final : public StateCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotInStateCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class PhaseCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  AIPhase phase = AIPhase::Phase1;
};

class InPhaseCondition final : public PhaseCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.InPhaseCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class NotInPhaseCondition final : public PhaseCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NotInPhaseCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class PivotInViewCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.PivotInViewCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  Pivot pivot = Pivot::Left;
};

class ValueSmallerThanCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.ValueSmallerThanCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  std::string key = "normal";
  int value = 1;
};

}  // namespace AISystem
