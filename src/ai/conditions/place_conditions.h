#pragma once

#include "ai/parameters/random_value.h"
#include "ai/tree/node.h"

// Where on the map the monster is.
namespace AISystem {

// ---- from where it appeared, to either side ----

class SpawnDistanceCondition : public Condition {
 public:
  void Members(Engine::MemberList& members) override;

 protected:
  RandomValue distance;
};

class FarAwayFromSpawnCondition final : public SpawnDistanceCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FarAwayFromSpawnCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class NearSpawnPosition final : public SpawnDistanceCondition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NearSpawnPosition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// ---- from walls and gates ----

class NearWallCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NearWallCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  RandomValue offset{1, 1};
};

// The left one is the nearer one.
class NearLeftWallCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NearLeftWallCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

class NearRightWallCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.NearRightWallCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

// It faces the nearer one, and the right one when both are as near.
class FaceToWallNearCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.FaceToWallNearCondition";
  bool Evaluate(AIAgent& agent, float deltaTime) override;
};

}  // namespace AISystem
