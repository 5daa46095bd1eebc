#pragma once

#include "ai/parameters/aggressive_config.h"
#include "ai/tree/node.h"

namespace AISystem {

// Another chance while a state lasts.
struct RateInState {
  std::string stateName = "normal";
  float rate = 1;
  AggressiveConfig aggressiveConfig;

  void Members(Engine::MemberList& members);
  bool IsAvailable(const AIAgent& agent) const;
  float GetRate(const AINode& node) const;
};

// Chance: true in this share of all cases. One roll can be kept for a while.
class RateCondition final : public Condition {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.RateCondition";

  void Members(Engine::MemberList& members) override;
  bool Evaluate(AIAgent& agent, float deltaTime) override;

 private:
  float HoldOrReplace(AIAgent& agent, float roll) const;
  float Threshold(const AIAgent& agent) const;

  float rate = 1;  // at 0, neither a state nor the temper helps
  bool enableHoldDuration = false;
  std::string keyHoldValue = "normal";
  float holdDuration = 0;
  AggressiveConfig aggressiveConfig;
  std::vector<RateInState> rateInStates;  // the first that lasts counts
};

}  // namespace AISystem
