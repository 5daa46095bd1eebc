/*
 * Names the members of trajectories and of their directions to a MemberList, and turns a direction
 * into a vector. A direction is stored either as a vector or as an angle, and both kinds answer
 * through ShowDirectionAsNormalizedVector. Each trajectory names its type and direction through
 * the base before its own motion values.
 */
#include "skills/config/projectiles/trajectory_config.h"

#include "engine/json/member_list.h"

namespace Skills {

DirectionRepresentation::DirectionRepresentation(DirectionRepresentationType type)
    : directionRepresentation(type) {}

void DirectionRepresentation::Members(Engine::MemberList& members) {
  members("directionRepresentation", directionRepresentation);
}

void VectorDirectionRepresentation::Members(Engine::MemberList& members) {
  DirectionRepresentation::Members(members);
  members("direction", direction);
}

// (3, 4) becomes (0.6, 0.8). The zero vector is returned as it is, because normalizing it would
// divide by zero, so a caller can't count on length 1.
glm::vec2 VectorDirectionRepresentation::ShowDirectionAsNormalizedVector() const {
  return direction == glm::vec2(0, 0) ? direction : glm::normalize(direction);
}

void AngleDirectionRepresentation::Members(Engine::MemberList& members) {
  DirectionRepresentation::Members(members);
  members("angle", angle);
}

// The angle is in degrees, measured from the x axis towards y: 0 gives (1, 0) and 90 gives (0, 1),
// up to rounding.
glm::vec2 AngleDirectionRepresentation::ShowDirectionAsNormalizedVector() const {
  const float radians = glm::radians(angle);
  return {glm::cos(radians), glm::sin(radians)};
}

TrajectoryConfig::TrajectoryConfig(TrajectoryType trajectoryType) : type(trajectoryType) {}

void TrajectoryConfig::Members(Engine::MemberList& members) {
  members("type", type);
  members("direction", direction);
}

TrajectoryType TrajectoryConfig::ShowTrajectoryType() const { return ParseEnum<TrajectoryType>(type); }

void StationaryTrajectoryConfig::Members(Engine::MemberList& members) {
  TrajectoryConfig::Members(members);
  members("followCaster", followCaster);
  members("updatePosition", updatePosition);
}

void BulletTrajectoryConfig::Members(Engine::MemberList& members) {
  TrajectoryConfig::Members(members);
  members("initialSpeed", initialSpeed);
  members("acceleration", acceleration);
}

void CannonTrajectoryConfig::Members(Engine::MemberList& members) {
  TrajectoryConfig::Members(members);
  members("initialSpeed", initialSpeed);
  members("gravity", gravity);
  members("delay", delay);
}

// Builds on the cannon's members, not directly on the base's, so initialSpeed, gravity and delay
// are named before the decay.
void BallTrajectoryConfig::Members(Engine::MemberList& members) {
  CannonTrajectoryConfig::Members(members);
  members("velocityDecayConstant", velocityDecayConstant);
}

void JointFollowerTrajectoryConfig::Members(Engine::MemberList& members) {
  TrajectoryConfig::Members(members);
  members("joint", joint);
  members("rotation", rotation);
  members("rotationDirection", rotationDirection);
}

RotationDirection JointFollowerTrajectoryConfig::ShowRotationDirection() const {
  return ParseEnum<RotationDirection>(rotationDirection);
}

}  // namespace Skills
