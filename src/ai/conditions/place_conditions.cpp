/*
 * Tells a behaviour tree where the monster is: how far it has moved sideways from its spawn point,
 * and which wall is close to it. The spawn checks compare a horizontal distance with a limit that
 * is generated anew on each evaluation. The wall checks ask for the distance to the left and to
 * the right, and keep nothing between evaluations.
 */
#include "ai/conditions/place_conditions.h"

#include "ai/agent.h"
#include "ai/walls.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {
namespace {

constexpr float aroundTheMonster = 99;
constexpr float acrossTheMap = 9999;
// Has to exceed both distances above, so that a wall that was found counts as nearer than a side
// without one.
constexpr float withoutWall = 9999999;

float DistanceFromSpawn(const AIAgent& agent) {
  const auto spawn = agent.AiBlackboard().GetValue<glm::vec2>(BlackboardKey::SPAWN_POSITION);
  return std::abs(spawn.x - agent.Movement().Position().x);
}

// The comparison is strict, so a tie is false, and so is finding no wall on either side. With
// walls at 3 on the left and 8 on the right, Left gives 3 < 8, true.
bool IsNearer(const AIAgent& agent, Direction side, float distance) {
  const auto toWall = [&](Direction way) {
    return DistanceToWall(agent.Movement(), way, distance).value_or(withoutWall);
  };
  return toWall(side) < toWall(DirectionMethods::Opposite(side));
}

}  // namespace

void SpawnDistanceCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("distance", distance);
}

bool FarAwayFromSpawnCondition::Evaluate(AIAgent& agent, float) {
  return DistanceFromSpawn(agent) >= distance.GenerateValue();
}

bool NearSpawnPosition::Evaluate(AIAgent& agent, float) {
  return DistanceFromSpawn(agent) <= distance.GenerateValue();
}

void NearWallCondition::Members(Engine::MemberList& members) {
  Condition::Members(members);
  members("offset", offset);
}

bool NearWallCondition::Evaluate(AIAgent& agent, float) {
  // Generated once, so both sides are tested with the same distance; an offset of -2 works like 2.
  const float distance = std::abs(offset.GenerateValue());
  return DistanceToWall(agent.Movement(), Direction::Right, distance).has_value() ||
         DistanceToWall(agent.Movement(), Direction::Left, distance).has_value();
}

bool NearLeftWallCondition::Evaluate(AIAgent& agent, float) {
  return IsNearer(agent, Direction::Left, aroundTheMonster);
}

bool NearRightWallCondition::Evaluate(AIAgent& agent, float) {
  return IsNearer(agent, Direction::Right, aroundTheMonster);
}

bool FaceToWallNearCondition::Evaluate(AIAgent& agent, float) {
  const Direction nearer =
      IsNearer(agent, Direction::Left, acrossTheMap) ? Direction::Left : Direction::Right;
  return agent.Movement().FacingDirection() == nearer;
}

}  // namespace AISystem
