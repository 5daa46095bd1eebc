/*
 * Finds a target for the monster and answers questions about the one it has. FoundTargetCondition
 * is the one that changes the agent: it keeps what Evaluate found and hands it over in OnExit, and
 * the questions about place, range, head and state then read agent.Target(). The hit check gathers
 * its flags from a listener between ticks, and its OnExecute delays the answer.
 */
#include "ai/conditions/target_conditions.h"

#include "ai/agent.h"
#include "character_control/state_name.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {
namespace {

// Ties a setting's key to the state it asks for. canApproach marks the states in which
// requireIsApproach has an effect.
struct CheckedState {
  std::string_view key;
  std::string_view name;
  bool canApproach;
};

// A row's index is also its index in isChecked. Members and Evaluate both go by this table, so
// rows can change places without mixing up the settings.
constexpr CheckedState checkedStates[] = {
    {"checkInRun", HeroStateMachines::StateName::RUN, true},
    {"checkInDash", HeroStateMachines::StateName::DASH, true},
    {"checkInJumpFall", HeroStateMachines::StateName::JUMP_FALL, true},
    {"checkInFall", HeroStateMachines::StateName::FALL, true},
    {"checkInDashAttack", HeroStateMachines::StateName::DASH_ATTACK_1, true},
    {"checkInBackwardDashAttack", HeroStateMachines::StateName::BACKWARD_DASH_ATTACK_1, false},
    {"checkInComboAttack", "ComboAttack", false},
    {"checkInComboAttack1", HeroStateMachines::StateName::COMBO_ATTACK_1, false},
    {"checkInComboAttack2", HeroStateMachines::StateName::COMBO_ATTACK_2, false},
    {"checkInComboAttack3", HeroStateMachines::StateName::COMBO_ATTACK_3, false},
    {"checkInJumpAttack1", HeroStateMachines::StateName::JUMP_ATTACK_1, true},
    {"checkInJumpAttack2", HeroStateMachines::StateName::JUMP_ATTACK_2, true},
    {"checkInJumpAttack3", HeroStateMachines::StateName::JUMP_ATTACK_3, true},
    {"checkInSkill", HeroStateMachines::StateName::SKILL, false},
};

// Takes the two bounds as an interval, ends included, and generates no random value: with 0 and 1,
// both 0 and 1 pass, but 1.2 doesn't.
bool IsWithin(float value, const RandomValue& bounds) {
  return bounds.MinValue() <= value && value <= bounds.MaxValue();
}

}  // namespace

// ---- looking for one ----

void TargetSearchCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("viewRange", viewRange);
  members("_targetInfo", targetInfo);
}

Entity* TargetSearchCondition::FindTarget(const AIAgent& agent) const {
  return BattleUtils::FindTarget(agent.Self(), agent.World(), viewRange, targetInfo);
}

bool FoundTargetCondition::Evaluate(AIAgent& agent, float) {
  // Overwritten on each evaluation, so a search without a result also clears what an earlier one
  // found.
  found = FindTarget(agent);
  return static_cast<bool>(found);
}

void FoundTargetCondition::OnExit(AIAgent& agent) {
  // After a failed search the agent keeps the target it had before.
  if (status == NodeStatus::Success) agent.SetTarget(found.Get());
}

// ---- where it is ----

bool TargetBehindCondition::Evaluate(AIAgent& agent, float) {
  return BattleUtils::IsTargetBehind(agent.Self(), agent.Target());
}

void TargetRangeCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  range.Members(members);
}

bool TargetOutOfRangeCondition::Evaluate(AIAgent& agent, float) {
  // Not the plain opposite of being in range: without a target, both answers have to be false.
  return agent.Target() != nullptr && !range.HasTarget(agent);
}

void TargetPositionInRangeCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("positionX", positionX);
  members("positionY", positionY);
}

bool TargetPositionInRangeCondition::Evaluate(AIAgent& agent, float) {
  const Entity* const target = agent.Target();
  if (target == nullptr) return false;
  const glm::vec2 place = target->Require<MovementComponent>().Position();
  return IsWithin(place.x, positionX) && IsWithin(place.y, positionY);
}

void TargetHeadCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("offset", offset);
}

// The caller has to make sure that there is a target. The offset is generated on each call. A
// monster at y = 5 and a head at 3 with offset 1 give 5 - (3 + 1) = 1, which is higher.
float TargetHeadCondition::HeightAboveHead(const AIAgent& agent) {
  const auto& head = agent.Target()->Require<CachingComponent>().Head();
  return agent.Movement().Position().y - (head->transform.Position().y + offset.GenerateValue());
}

bool HigherThanTargetHeadCondition::Evaluate(AIAgent& agent, float) {
  return agent.Target() != nullptr && HeightAboveHead(agent) >= 0;
}

bool LowerThanTargetHeadCondition::Evaluate(AIAgent& agent, float) {
  return agent.Target() != nullptr && HeightAboveHead(agent) <= 0;
}

// ---- what happens to it ----

void TargetInStateCondition::Members(Engine::MemberList& members) {
  // Stops the build when a row is added to the table but stateCount isn't raised, as the loops and
  // isChecked go by that number.
  static_assert(std::size(checkedStates) == stateCount);
  Condition::Members(members);
  members("requireIsApproach", requireIsApproach);
  for (std::size_t i = 0; i < stateCount; ++i) members(checkedStates[i].key, isChecked[i]);
}

bool TargetInStateCondition::Evaluate(AIAgent& agent, float) {
  const Entity* const target = agent.Target();
  for (std::size_t i = 0; i < stateCount; ++i) {
    const CheckedState& state = checkedStates[i];
    // With requireIsApproach set, RUN counts only if the target approaches, while SKILL counts
    // either way.
    const bool hasToApproach = requireIsApproach && state.canApproach;
    // One ticked state that fits is enough; if none is ticked, the answer is false.
    if (isChecked[i] && BattleUtils::CheckTargetMove(target, agent.Self(), hasToApproach, state.name))
      return true;
  }
  return false;
}

void TargetBehitCondition::OnStart(AIAgent& agent) {
  hits.Listen(agent, [this, &agent](const Entity& hit) {
    // Compared with the target at the time of the hit, so a hit on someone who becomes the target
    // later doesn't count.
    if (&hit == agent.Target()) behit = hasToWait = true;
  });
}

void TargetBehitCondition::OnReset() {
  Condition::OnReset();
  behit = false;
}

NodeStatus TargetBehitCondition::OnExecute(AIAgent& agent, float deltaTime) {
  // Reads and clears the flag in one step, so several hits between two ticks cost one Running tick
  // together. The tick after that gives the answer.
  if (std::exchange(hasToWait, false)) return NodeStatus::Running;
  return Condition::OnExecute(agent, deltaTime);
}

}  // namespace AISystem
