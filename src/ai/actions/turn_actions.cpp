/*
 * Turns a monster in one shared sequence: choose a direction, wait, turn, wait again. The base
 * class owns the timing, while subclasses supply the direction and may replace the way of turning.
 * The direction is chosen once per run and kept, so a target that changes sides during the pause
 * doesn't alter it. OnEnter must clear the state before each run, or the old direction would be
 * used again.
 */
#include "ai/actions/turn_actions.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "ai/walls.h"
#include "character_control/input/default_user_input.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {

void TurnAction::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("startUpTime", startUpTime);
  members("recoveryWhenChangeFace", recoveryWhenChangeFace);
}

void TurnAction::OnEnter(AIAgent&) {
  time = 0;
  wantedDirection.reset();
  hasTurned = false;
}

// One timer serves both pauses. With a start-up of 0.5, a recovery of 0.25 and ticks of 0.25, the
// first tick sets 0.5, the third reaches 0, turns and sets 0.25, and the fourth succeeds. Who
// already faces the right way keeps a timer at or below 0, so Turn still runs and the same tick
// succeeds.
NodeStatus TurnAction::OnExecute(AIAgent& agent, float deltaTime) {
  time -= deltaTime;
  // Read before Turn, since afterwards it would equal the wanted direction and the recovery would
  // never start.
  const Direction before = agent.Movement().FacingDirection();
  if (!wantedDirection.has_value()) {
    if (agent.Target() == nullptr) return NodeStatus::Failure;
    wantedDirection = WantedDirection(agent);
    if (*wantedDirection != before) time = startUpTime;
  }
  if (!hasTurned && time <= 0) {
    hasTurned = true;
    Turn(agent, *wantedDirection);
    if (*wantedDirection != before) time = recoveryWhenChangeFace;
  }
  return time <= 0 ? NodeStatus::Success : NodeStatus::Running;
}

void TurnAction::Turn(AIAgent& agent, Direction direction) const {
  agent.Movement().SetFacingDirection(direction);
  agent.Movement().SetMovingDirection(DirectionMethods::ToNormalizedVector2(direction));
  agent.Input().SetRunDirection(direction, false);
}

Direction ChangeFaceToTarget::WantedDirection(const AIAgent& agent) const {
  return BattleUtils::GetDirectionToTarget(agent.Self(), agent.Target());
}

Direction ChangeFaceAwayTarget::WantedDirection(const AIAgent& agent) const {
  return DirectionMethods::Opposite(BattleUtils::GetDirectionToTarget(agent.Self(), agent.Target()));
}

// A side without a wall counts as the narrowest.
Direction ChangeFaceToWallFarthest::WantedDirection(const AIAgent& agent) const {
  const auto roomTo = [&](Direction side) { return DistanceToWall(agent.Movement(), side, 99).value_or(0); };
  // With 3 to the left wall and 7 to the right one it turns right. A tie goes right too, also when
  // neither side has a wall.
  return roomTo(Direction::Left) <= roomTo(Direction::Right) ? Direction::Right : Direction::Left;
}

void ChangeFaceToWallFarthest::Turn(AIAgent& agent, Direction direction) const {
  agent.Movement().SetFacingDirection(direction);
  agent.Input().SetRunDirection(direction, false);
}

}  // namespace AISystem
