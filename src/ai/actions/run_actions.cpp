/*
 * Walks a monster by choosing a direction and holding the run button. StartingRun does the waiting
 * and pressing, and its subclasses supply only the delay and the direction. The walks to a place
 * compare x with a goal instead and press the button until it is reached. OnExit lets go of the
 * button in each case, so a cut-off does not leave the monster running.
 */
#include "ai/actions/run_actions.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "character_control/input/default_user_input.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {
namespace {

// Reaching the goal exactly counts, and so does overshooting it, since a tick's step seldom ends
// right on it.
bool HasPassed(float x, float goal, Direction direction) {
  return direction == Direction::Right ? x >= goal : x <= goal;
}

}  // namespace

// ---- a run with a start ----

void StartingRun::OnEnter(AIAgent&) { untilStart = StartupTime(); }

// After the delay, direction and button are set again on every tick, so the run can turn when the
// target changes sides. A delay of 0 starts on the first tick with a positive time step.
NodeStatus StartingRun::OnExecute(AIAgent& agent, float deltaTime) {
  untilStart -= deltaTime;
  if (untilStart > 0) return NodeStatus::Running;
  const std::optional<Direction> direction = RunDirection(agent);
  if (!direction.has_value()) return NodeStatus::Failure;
  agent.Input().SetRunDirection(*direction, IsBackward());
  agent.Input().StartRun();
  return NodeStatus::Running;
}

void StartingRun::OnExit(AIAgent& agent) { agent.Input().StopRun(); }

void RunAction::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("startUpTime", startUpTime);
}

std::optional<Direction> RunAction::RunDirection(AIAgent& agent) {
  return agent.Movement().FacingDirection();
}

void RunToTarget::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("startUpTime", startUpTime);
}

void RunToTarget::OnEnter(AIAgent& agent) {
  // Restarts the delay; without this call the countdown of the entry before would go on.
  StartingRun::OnEnter(agent);
  target = agent.Target();
}

std::optional<Direction> RunToTarget::RunDirection(AIAgent& agent) {
  // The target of the entry is gone, so the run fails.
  if (!target) return std::nullopt;
  return BattleUtils::GetDirectionToTarget(agent.Self(), target.Get());
}

void MoveBackward::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("startUpTimeValue", startUpTimeValue);
  members("faceToTarget", faceToTarget);
}

std::optional<Direction> MoveBackward::RunDirection(AIAgent& agent) {
  const Entity* const target = agent.Target();
  if (target == nullptr) return std::nullopt;
  const Direction toTarget = BattleUtils::GetDirectionToTarget(agent.Self(), target);
  // With the target to the right and faceToTarget set, the monster runs left; otherwise it runs
  // right. Both count as backward.
  return faceToTarget ? DirectionMethods::Opposite(toTarget) : toTarget;
}

// ---- back home ----

void MoveBackSpawnPosition::OnEnter(AIAgent& agent) {
  spawnX = agent.AiBlackboard().GetValue<glm::vec2>(BlackboardKey::SPAWN_POSITION).x;
  // Settled once per entry. From x = 7 to a spawn at 4 it is Left, and the walk succeeds as soon
  // as x is 4 or less.
  direction = spawnX > agent.Movement().Position().x ? Direction::Right : Direction::Left;
}

NodeStatus MoveBackSpawnPosition::OnExecute(AIAgent& agent, float) {
  if (HasPassed(agent.Movement().Position().x, spawnX, direction)) return NodeStatus::Success;
  agent.Input().SetRunDirection(direction, false);
  agent.Input().StartRun();
  return NodeStatus::Running;
}

void MoveBackSpawnPosition::OnExit(AIAgent& agent) { agent.Input().StopRun(); }

// ---- to and fro ----

void Wandering::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("aroundSpawnPos", aroundSpawnPos);
  members("interval", interval);
  members("amplitude", amplitude);
  members("minMove", minMove);
}

void Wandering::OnEnter(AIAgent& agent) {
  const float x = agent.Movement().Position().x;
  center = aroundSpawnPos ? agent.AiBlackboard().GetValue<glm::vec2>(BlackboardKey::SPAWN_POSITION).x : x;
  PickGoal(x);
  // Has to follow PickGoal, which sets the delay to a drawn pause.
  delay = 0;  // the first walk begins at once
}

NodeStatus Wandering::OnExecute(AIAgent& agent, float deltaTime) {
  const float x = agent.Movement().Position().x;
  if (HasPassed(x, goal, direction)) {
    // The next goal is picked on arrival, but the drawn pause has to run out before the walk to
    // it.
    PickGoal(x);
    agent.Input().StopRun();
  }
  // A negative delay means walking, any other a pause. The tick that takes it below 0 sets the
  // direction, and the button follows on the next tick.
  if (delay < 0) {
    agent.Input().StartRun();
  } else {
    delay -= deltaTime;
    if (delay < 0) agent.Input().SetRunDirection(direction, false);
  }
  return NodeStatus::Running;
}

void Wandering::OnExit(AIAgent& agent) { agent.Input().StopRun(); }

void Wandering::PickGoal(float x) {
  delay = interval.GenerateValue();
  amplitude.GenerateValue();
  minMove.GenerateValue();
  // Needs the amplitude and minimum drawn just above.
  goal = DrawGoal(x);
  direction = goal >= x ? Direction::Right : Direction::Left;
}

// To the side that a coin says, unless that leads out of the area.
float Wandering::DrawGoal(float x) {
  // With center 10, amplitude 4, minMove 1 and x = 12, the left goal lies in 6 to 11 and the right
  // one in 13 to 14.
  const float leftEnd = center - amplitude.GetValue();
  const float rightEnd = center + amplitude.GetValue();
  const float left = BattleUtils::RandomRange(leftEnd, x - minMove.GetValue());
  const float right = BattleUtils::RandomRange(x + minMove.GetValue(), rightEnd);
  // At x = 13.5 the right range would begin at 14.5, past the end at 14; a goal drawn beyond 14 is
  // dropped for the left one.
  if (BattleUtils::RandomRange(0, 2) == 1) return right <= rightEnd ? right : left;
  return left >= leftEnd ? left : right;
}

}  // namespace AISystem
