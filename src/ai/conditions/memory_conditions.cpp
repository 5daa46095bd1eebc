/*
 * Conditions that compare the monster's blackboard with values set on the node, and change
 * nothing. The timed ones read an end time and hold it against the agent's clock. As a name never
 * stored reads as an empty value, each answer also depends on what 0 or the first enumerator means
 * for it.
 */
#include "ai/conditions/memory_conditions.h"

#include "ai/agent.h"
#include "engine/json/member_list.h"

namespace AISystem {

void CooldownCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("key", key);
  members("cdToPass", cdToPass);
}

bool CooldownCondition::Evaluate(AIAgent& agent, float) {
  // With an end at 15 and cdToPass 2 it passes from 13 on. A cooldown never begun ends at 0 and
  // passes at once.
  return agent.GetLifeTime() >= agent.EndOf(key) - cdToPass;
}

void NotFinishCooldownCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("key", key);
}

bool NotFinishCooldownCondition::Evaluate(AIAgent& agent, float) {
  const float end = agent.EndOf(key);
  // Not the opposite of CooldownCondition: both pass for a cooldown never begun, and also at the
  // very moment of its end when cdToPass is 0.
  return end >= agent.GetLifeTime() || end <= 0;
}

void StateCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("stateName", stateName);
}

bool InStateCondition::Evaluate(AIAgent& agent, float) {
  const float end = agent.EndOf(stateName);
  // The check against 0 keeps a state that never began from counting while the clock itself is at
  // 0.
  return !stateName.empty() && end != 0 && end >= agent.GetLifeTime();
}

bool NotInStateCondition::Evaluate(AIAgent& agent, float) {
  // An unnamed state is one the monster is never in, which matches InStateCondition.
  return stateName.empty() || agent.EndOf(stateName) <= agent.GetLifeTime();
}

void PhaseCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("phase", phase);
}

bool InPhaseCondition::Evaluate(AIAgent& agent, float) {
  return agent.AiBlackboard().GetValue<AIPhase>(BlackboardKey::AI_PHASE_KEY) == phase;
}

bool NotInPhaseCondition::Evaluate(AIAgent& agent, float) {
  return agent.AiBlackboard().GetValue<AIPhase>(BlackboardKey::AI_PHASE_KEY) != phase;
}

void PivotInViewCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("pivot", pivot);
}

bool PivotInViewCondition::Evaluate(AIAgent& agent, float) {
  // Before a pivot is stored this reads as Left, so a condition on Left passes then.
  return agent.AiBlackboard().GetValue<Pivot>(BlackboardKey::PIVOT) == pivot;
}

void ValueSmallerThanCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("key", key);
  members("value", value);
}

bool ValueSmallerThanCondition::Evaluate(AIAgent& agent, float) {
  // A counter never stored reads as 0 and so passes with the default value of 1. Only an int is
  // found here; a float under the same key is a separate entry.
  return agent.AiBlackboard().GetValue<int>(key) < value;
}

}  // namespace AISystem
