/*
 * Decides tick by tick whether a node may go on: Evaluate returns true to let it run and false to
 * cut it off. OnEnter prepares what belongs to one run, such as timers, random durations and the
 * target. Some constraints add up deltaTime themselves, while cooldowns and states are end times
 * compared with the agent's life time. TargetNotApproachConstraint also carries its last result
 * over to OnExit, where it may begin a state.
 */
#include "ai/constraints/constraints.h"

#include "ai/agent.h"
#include "character_control/state_name.h"

namespace AISystem {

// ---- time ----

void DurationConstaint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("durationValue", durationValue);
}

void DurationConstaint::OnEnter(AIAgent&, AINode&) {
  // Drawn once per entry; Evaluate reads it with GetValue, so the limit stays the same during the
  // run.
  durationValue.GenerateValue();
  elapsed = 0;
}

bool DurationConstaint::Evaluate(AIAgent&, AINode&, float deltaTime) {
  // Added before the comparison: with a duration of 1 and ticks of 0.5, the second tick already
  // returns false.
  elapsed += deltaTime;
  return elapsed < durationValue.GetValue();
}

void RandomFailureConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("delayEnableAfterEnter", delayEnableAfterEnter);
  members("rate", rate);
  members("intervalResetRate", intervalResetRate);
}

void RandomFailureConstraint::OnEnter(AIAgent&, AINode&) {
  delayEnableAfterEnter.GenerateValue();
  elapsed = 0;
  untilNextRoll = 0;
}

bool RandomFailureConstraint::Evaluate(AIAgent&, AINode&, float deltaTime) {
  elapsed += deltaTime;
  if (elapsed < delayEnableAfterEnter.GetValue()) return true;
  untilNextRoll -= deltaTime;
  if (untilNextRoll > 0) return true;
  // Starts over instead of carrying the rest along, so there is at most one roll per tick: ticks
  // of 0.05 with an interval of 0.02 roll once each. As OnEnter sets 0, the first roll comes as
  // soon as the delay is over.
  untilNextRoll = intervalResetRate;
  return !Fails();
}

bool RandomFailureConstraint::Fails() const {
  const int roll = BattleUtils::RandomRange(0, 100);
  // The roll is a whole number: at rate 30, the rolls 0 to 30 fail.
  return rate == 0 || rate >= static_cast<float>(roll);
}

void CooldownConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("key", key);
}

bool CooldownConstraint::Evaluate(AIAgent& agent, AINode& node, float) {
  // The stored value is the time at which the cooldown ends, not what is left of it. At that exact
  // time it is over.
  return node.BlackboardOf(key, agent).GetValue<float>(key) <= agent.GetLifeTime();
}

void NotFinishCooldownConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("key", key);
}

bool NotFinishCooldownConstraint::Evaluate(AIAgent& agent, AINode& node, float) {
  return agent.GetLifeTime() < node.BlackboardOf(key, agent).GetValue<float>(key);
}

// ---- the monster ----

void NotInStateConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("stateName", stateName);
}

bool NotInStateConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  // An empty name means that no state is asked for, so the node may run. A state that ends right
  // now is over here, while RateInState::IsAvailable still counts it.
  return stateName.empty() || agent.EndOf(stateName) <= agent.GetLifeTime();
}

bool CanInputConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  return BattleUtils::IsAvailableInputMove(agent.Self());
}

void NoBehitConstraint::OnStart(AIAgent& agent, AINode&) {
  hits.ListenForSelf(agent, [this] { behit = true; });
}

// ---- its target ----

void NoTargetInRangeConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("viewRange", viewRange);
  members("_targetInfo", targetInfo);
}

bool NoTargetInRangeConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  // Searches anew on each tick and doesn't look at the agent's current target.
  return BattleUtils::FindTarget(agent.Self(), agent.World(), viewRange, targetInfo) == nullptr;
}

bool TargetBehindConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  return BattleUtils::IsTargetBehind(agent.Self(), agent.Target());
}

void TargetRangeConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  range.Members(members);
}

bool TargetOutOfRangeConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  return agent.Target() != nullptr && !range.HasTarget(agent);
}

void TargetNotApproachConstraint::Members(Engine::MemberList& members) {
  Constraint::Members(members);
  members("_attackRangeInfo", attackRangeInfo);
  members("stateName", stateName);
  members("stateDuration", stateDuration);
}

void TargetNotApproachConstraint::OnEnter(AIAgent& agent, AINode&) {
  // Kept for the whole run, so a later change of the agent's target isn't followed.
  target = agent.Target();
  attackRangeInfo.OnEnter(agent);
}

bool TargetNotApproachConstraint::Evaluate(AIAgent& agent, AINode&, float) {
  // Leaves staysAway as it was, so OnExit goes by the last tick that had a target.
  if (!target) return false;
  // Only both together cut the node off: a target that approaches out of range, or stands within
  // it, changes nothing.
  staysAway =
      !IsApproaching(agent) || !attackRangeInfo.Contains(target.Get(), agent, false, VerticalType::All);
  return staysAway;
}

bool TargetNotApproachConstraint::IsApproaching(const AIAgent& agent) const {
  using namespace HeroStateMachines::StateName;
  const auto isIn = [&](std::string_view state) {
    return BattleUtils::CheckTargetMove(target.Get(), agent.Self(), true, state);
  };
  return isIn(RUN) || isIn(JUMP_FALL) || isIn(DASH);
}

void TargetNotApproachConstraint::OnExit(AIAgent& agent, AINode&) {
  // Begins the state when the last result was an approach within range; a node that ends while the
  // target stays away begins none.
  if (!staysAway) agent.BeginState(stateName, stateDuration);
}

}  // namespace AISystem
