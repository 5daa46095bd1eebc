/*
 * Offers the conditions by which a tree can branch on the monster's own state. Each final class
 * has a TypeName and an Evaluate that gives the answer, and those with settings list them in
 * Members. Height and tilt have a base class each that holds the limit, while a pair of final
 * classes compares against it from above and from below.
 */
#pragma once

#include "ai/hit_listener.h"
#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"

// How the monster itself is.
namespace AISystem {

// Has been hit since the node's last reset.
class BehitCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.BehitCondition";

  // Starts the listening; hits before this call are not noticed.
  void OnStart(AIAgent& agent) override;
  void OnReset() override;
  // Reading doesn't clear the flag, so the answer stays true on repeated evaluation until OnReset.
  bool Evaluate(AIAgent&, float) override { return behit; }

 private:
  HitListener hits;
  bool behit = false;
};

// Would take up a run.
class CanInputCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.CanInputCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class HasShieldCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.HasShieldCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// Has no more than this share of its health.
class HpDropdownCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.HpDropdownCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  // Both bounds are equal, so the limit doesn't vary unless Members brings in others.
  RandomValue dropUnderValue{1, 1};
};

// Another one of its side stands near.
class HasAllianceAroundCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.HasAllianceAroundCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  // Reaches to both sides, ends included: at x = 5, a range of 1 covers 4 to 6.
  float rangeX = 1;
};

// The limit is compared with the y of the monster's position on the map, not with its height over
// the ground below.
class HeightCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  RandomValue positionY{1.5f, 1.5f};
};

// At exactly the limit, this and PositionYLowerThanCondition are both true, so neither is the
// negation of the other.
class PositionYHigherThanCondition final : public HeightCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.PositionYHigherThanCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class PositionYLowerThanCondition final : public HeightCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.PositionYLowerThanCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// How many degrees the monster is turned to either side.
class TiltCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  // In degrees, compared with the folded tilt: a rotation of 270 counts as 90, and a limit over
  // 180 is never reached from below.
  RandomValue rotateZ;
};

class RotationHigherThanCondition final : public TiltCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RotationHigherThanCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class RotationLowerThanCondition final : public TiltCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RotationLowerThanCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

}  // namespace AISystem
