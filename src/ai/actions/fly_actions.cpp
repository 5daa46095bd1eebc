/*
 * Moves a monster along a curve by shifting its position directly each tick. OnEnter of a concrete
 * action scales the path's unit shape to real distances and creates the flight; OnExecute then
 * advances it until its length is used up. An OnEnter that finds no target it needs leaves the
 * flight empty, and that makes the next OnExecute fail. Random values are drawn at entry, before
 * the flight is built from them.
 */
#include "ai/actions/fly_actions.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {
namespace {

constexpr float unhurried = 3;        // units a second
constexpr float wanderingExtent = 3;  // to all sides

HeroStateMachines::Animation& AnimationOf(const AIAgent& agent) {
  return *agent.Self().Require<HeroStateMachines::AnimationComponent>().Animation();
}

float SignOf(Direction direction) { return DirectionMethods::ToNormalizedVector2(direction).x; }

}  // namespace

// ---- a flight ----

void PathData::Members(Engine::MemberList& members) { members("points", points); }

// Clamps each coordinate to -1..1 before scaling, so no point lies beyond the extent. A negative
// extent mirrors the shape: with (-3, 2) the point (0.3, 0.7) becomes (-0.9, 1.4).
std::vector<glm::vec2> PathData::Scaled(const glm::vec2& extent) const {
  std::vector<glm::vec2> scaled;
  for (const glm::vec2& point : points) scaled.push_back(glm::clamp(point, -1.0f, 1.0f) * extent);
  return scaled;
}

NodeStatus MoveFollowPathLogic::OnExecute(AIAgent& agent, float deltaTime) {
  // Progress is measured along the curve: at 3 units a second, a tick of 1/60 s adds 0.05.
  distance += speed * deltaTime;
  const glm::vec2 point = path.PointAt(distance);
  // Only the step since the last point is applied, so the flight needs no start position and goes
  // on when the monster is held up.
  agent.Movement().Move(point - lastPoint);
  lastPoint = point;
  return distance >= path.Length() ? NodeStatus::Success : NodeStatus::Running;
}

void FlyAction::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("_path", path);
}

NodeStatus FlyAction::OnExecute(AIAgent& agent, float deltaTime) {
  return flight.has_value() ? flight->OnExecute(agent, deltaTime) : NodeStatus::Failure;
}

void FlyAction::OnExit(AIAgent& agent) {
  if (flight.has_value()) AnimationOf(agent).PlayIdle();
  // Without this, a later entry that finds no target would resume the old flight instead of
  // failing.
  flight.reset();
}

// ---- backward ----

void FlyBackward::Members(Engine::MemberList& members) {
  FlyAction::Members(members);
  members("distanceX", distanceX);
  members("distanceY", distanceY);
  members("moveBackwardTarget", moveBackwardTarget);
}

void FlyBackward::OnEnter(AIAgent& agent) {
  distanceY.GenerateValue();
  distanceX.GenerateValue();
  const Entity* const target = moveBackwardTarget ? agent.Target() : nullptr;
  // Leaves no flight, so OnExecute reports failure.
  if (moveBackwardTarget && target == nullptr) return;
  const Direction direction = BattleUtils::GetDirectionToTarget(agent.Self(), target);
  agent.Movement().SetFacingDirection(direction);
  // The sign turns the path towards the facing side. With a sign of -1 and distances 4 and 3, the
  // path point (-1, 1) ends at (4, 3), behind the monster.
  flight.emplace(path.Scaled({SignOf(direction) * distanceX.GetValue(), distanceY.GetValue()}), unhurried);
}

// ---- to the target ----

void FlyToTarget::Members(Engine::MemberList& members) {
  FlyAction::Members(members);
  members("playAnimationMove", playAnimationMove);
  members("useCurrentPosition", useCurrentPosition);
  members("offsetYWithTargetHead", offsetYWithTargetHead);
  members("offsetXWithTargetHead", offsetXWithTargetHead);
  members("offsetY", offsetY);
}

void FlyToTarget::OnEnter(AIAgent& agent) {
  // The side comes from the direction alone, so the offset's own sign is dropped.
  const float x = std::abs(offsetXWithTargetHead.GenerateValue());
  offsetYWithTargetHead.GenerateValue();
  offsetY.GenerateValue();
  const Entity* const target = agent.Target();
  if (target == nullptr) return;

  // Whether it climbs or descends is up to the path.
  MovementComponent& movement = agent.Movement();
  // With a goal height of 4.5 and the monster at 2, the path's height is scaled by 2.5.
  const float y = std::abs(movement.Position().y - GoalHeight(agent, *target));
  const Direction direction = BattleUtils::GetDirectionToTarget(agent.Self(), target);
  flight.emplace(path.Scaled({SignOf(direction) * x, y}), movement.Traits().MoveSpeed());
  movement.SetFacingDirection(direction);
  movement.SetMovingDirection(DirectionMethods::ToNormalizedVector2(direction));
}

// Uses the offsets that OnEnter has just drawn. From the current position, the height difference
// comes to offsetY alone.
float FlyToTarget::GoalHeight(const AIAgent& agent, const Entity& target) {
  if (useCurrentPosition) return agent.Movement().Position().y + offsetY.GetValue();
  const float head = target.Require<CachingComponent>().Head()->transform.Position().y;
  return head + offsetYWithTargetHead.GetValue() + offsetY.GetValue();
}

NodeStatus FlyToTarget::OnExecute(AIAgent& agent, float deltaTime) {
  if (flight.has_value() && playAnimationMove) AnimationOf(agent).PlayRun(false);
  return FlyAction::OnExecute(agent, deltaTime);
}

// ---- around ----

void FlyWandering::OnEnter(AIAgent&) {
  // Replaces the flight of the entry before, which the empty OnExit leaves in place.
  flight.emplace(path.Scaled({wanderingExtent, wanderingExtent}), unhurried);
}

NodeStatus FlyWandering::OnExecute(AIAgent& agent, float deltaTime) {
  AnimationOf(agent).PlayRun(false);
  return FlyAction::OnExecute(agent, deltaTime);
}

}  // namespace AISystem
