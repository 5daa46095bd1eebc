/*
 * Plays a monster by pressing attack and dash through agent.Input(). OnExecute presses, and the
 * dashes let go again after a count of ticks or once the state machine reports the dash. OnExit
 * releases too, so a node that is cut off leaves no button down; a second release is therefore
 * normal. Counters and flags belong to one entry and start afresh in OnEnter.
 */
#include "ai/actions/button_actions.h"

#include "ai/agent.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "character_control/state_name.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {
namespace {

// Ticks count from 1: a dash pressed at tick 1 is let go at tick 3.
constexpr int releasingTick = 3;

bool IsDashing(const AIAgent& agent) {
  const auto& control = agent.Self().Require<HeroStateMachines::HeroStateMachineComponent>();
  return control.HeroStateMachine().GetCurrentStateName() == HeroStateMachines::StateName::DASH;
}

}  // namespace

// ---- attack ----

NodeStatus ComboAttack::OnExecute(AIAgent& agent, float) {
  agent.Input().StartComboAttack();
  return NodeStatus::Running;
}

void ComboAttack::OnExit(AIAgent& agent) { agent.Input().StopComboAttack(); }

// ---- dash ----

NodeStatus DashAction::OnExecute(AIAgent& agent, float) {
  ++tick;
  if (tick == 1) agent.Input().StartDash();
  if (tick == releasingTick) agent.Input().StopDash();
  return NodeStatus::Running;
}

// Matters when the node is cut off before tick 3.
void DashAction::OnExit(AIAgent& agent) { agent.Input().StopDash(); }

void DashBackward::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("dashBachwardTarget", dashBachwardTarget);
}

NodeStatus DashBackward::OnExecute(AIAgent& agent, float) {
  // hasPressed stays true after the release, so one entry presses only once.
  if (!hasPressed) Press(agent);
  // Held for as many ticks as the state machine needs to enter the dash.
  if (IsDashing(agent)) Release(agent);
  return NodeStatus::Running;
}

void DashBackward::OnExit(AIAgent& agent) {
  if (hasPressed) Release(agent);
}

void DashBackward::Press(AIAgent& agent) {
  if (dashBachwardTarget && agent.Target() != nullptr) FaceTarget(agent);
  agent.Input().SetBackward(true);
  agent.Input().StartDash();
  hasPressed = true;
}

// Needs a target, which Press checks for.
void DashBackward::FaceTarget(AIAgent& agent) const {
  const Direction direction = BattleUtils::GetDirectionToTarget(agent.Self(), agent.Target());
  agent.Input().SetRunDirection(direction, true);
  agent.Movement().SetFacingDirection(direction);
}

void DashBackward::Release(AIAgent& agent) {
  agent.Input().SetBackward(false);
  agent.Input().StopDash();
}

// ---- dash and attack ----

void DashAttack::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("_attackRangeInfo", attackRangeInfo);
}

void DashAttack::OnEnter(AIAgent& agent) {
  attackRangeInfo.OnEnter(agent);
  // Kept for the whole entry, even if the agent changes its target meanwhile.
  target = agent.Target();
  tick = 0;
  ticksSinceAttack = 0;
}

NodeStatus DashAttack::OnExecute(AIAgent& agent, float) {
  if (!target) return NodeStatus::Failure;
  ++tick;
  if (tick == 1) agent.Input().StartDash();
  if (tick == releasingTick) agent.Input().StopDash();
  // Only out of a dash the monster has a move for the attack button.
  const bool isDashing = IsDashing(agent);
  // An attack at tick 7 sets the count to 1; it is 2 at tick 8 and 3 at tick 9, which ends in
  // success.
  if (ticksSinceAttack > 0) {
    ++ticksSinceAttack;
    // If the dash ends sooner, the button goes up at once, but the count still runs to its end.
    if (!isDashing) agent.Input().StopComboAttack();
  } else if (isDashing && tick >= releasingTick && IsTargetInRange(agent)) {
    agent.Input().StartComboAttack();
    ticksSinceAttack = 1;
  }
  return ticksSinceAttack == releasingTick ? NodeStatus::Success : NodeStatus::Running;
}

void DashAttack::OnExit(AIAgent& agent) {
  agent.Input().StopDash();
  agent.Input().StopComboAttack();
}

bool DashAttack::IsTargetInRange(const AIAgent& agent) {
  return attackRangeInfo.Contains(target.Get(), agent, true, VerticalType::Up);
}

}  // namespace AISystem
