/*
 * Lets a node succeed by chance. A roll is compared with a threshold that comes from the first
 * listed state still lasting, or else from the base rate, and is shifted by the node's aggressive
 * value. If holding is enabled, the roll lies on the agent's blackboard and its end is kept as an
 * agent state, so conditions of one agent with the same key share it.
 */
#include "ai/conditions/rate_condition.h"

#include "ai/agent.h"
#include "engine/json/member_list.h"
#include "entity_world/battle_utils.h"

namespace AISystem {

void RateInState::Members(Engine::MemberList& members) {
  members("stateName", stateName);
  members("rate", rate);
  members("aggressiveConfig", aggressiveConfig);
}

bool RateInState::IsAvailable(const AIAgent& agent) const {
  return agent.GetLifeTime() <= agent.EndOf(stateName);
}

float RateInState::GetRate(const AINode& node) const {
  return rate + aggressiveConfig.GetInfluencyValue(node.GetAggressiveValue());
}

void RateCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("rate", rate);
  members("enableHoldDuration", enableHoldDuration);
  members("keyHoldValue", keyHoldValue);
  members("holdDuration", holdDuration);
  members("aggressiveConfig", aggressiveConfig);
  members("rateInStates", rateInStates);
}

bool RateCondition::Evaluate(AIAgent& agent, float) {
  // Leaves before a roll is drawn, so a held roll is neither begun nor replaced.
  if (rate <= 0) return false;
  float roll = BattleUtils::RandomRange(0.0f, 1.0f);
  if (enableHoldDuration) roll = HoldOrReplace(agent, roll);
  // A state's own influence is already in the threshold, and this one comes on top: 0.5 + 0.1 +
  // 0.1 lets rolls up to 0.7 pass.
  return roll <= Threshold(agent) + aggressiveConfig.GetInfluencyValue(GetAggressiveValue());
}

float RateCondition::HoldOrReplace(AIAgent& agent, float roll) const {
  const std::string heldRoll = keyHoldValue + "_value";
  // While the hold lasts, the new roll is dropped for the stored one; at the exact end time it is
  // replaced.
  if (agent.EndOf(keyHoldValue) > agent.GetLifeTime()) return agent.AiBlackboard().GetValue<float>(heldRoll);
  agent.AiBlackboard().SetValue<float>(roll, heldRoll);
  agent.BeginState(keyHoldValue, holdDuration);
  return roll;
}

float RateCondition::Threshold(const AIAgent& agent) const {
  const auto lasts = [&](const RateInState& inState) { return inState.IsAvailable(agent); };
  const auto current = std::find_if(rateInStates.begin(), rateInStates.end(), lasts);
  return current == rateInStates.end() ? rate : current->GetRate(*this);
}

}  // namespace AISystem
