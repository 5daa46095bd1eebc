/*
 * Casts into the collision world to find what lies below a character's feet, and judges from the
 * hits whether it may stand there. ProbeGround drops a sphere for the primary ground; when that is
 * touched beside the middle, rays look just inside and outside of the contact, and further down a
 * slope where needed. IsGrounded casts nothing and weighs the stored hits, so its answer is as old
 * as the last probe.
 */
#include "entity_world/movement/super_ground.h"

#include <glm/gtc/quaternion.hpp>
#include <limits>

#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"
#include "foundation/dlog.h"
#include "foundation/math/vector_extension.h"

namespace {

constexpr float tolerance = 0.05f;
constexpr float tinyTolerance = 0.01f;
constexpr float unlimited = std::numeric_limits<float>::infinity();

// How far from its middle, in parts of the radius, a character may touch flat ground, and ground of the
// steepness from which on it doesn't matter.
constexpr float groundingMinPercentFromCenter = 0.5f;
constexpr float groundingMaxPercentFromCenter = 0.85f;
constexpr float groundingUpperBoundAngle = 60;

float DegreesFromUp(const glm::vec3& normal) {
  const float length = glm::length(normal);
  return length == 0 ? 0 : glm::degrees(std::acos(glm::clamp(normal.y / length, -1.0f, 1.0f)));
}

glm::vec3 Level(const glm::vec3& v) { return {v.x, 0, v.z}; }

// Down without its part along the normal. It points down the slope and shrinks to zero on level
// ground.
glm::vec3 DownSlope(const glm::vec3& normal) { return glm::cross(glm::cross(normal, -Engine::UP), normal); }

std::optional<Engine::CastHit> Cast(const glm::vec3& origin, const glm::vec3& direction,
                                    const SuperGround::Stance& stance) {
  return Engine::CollisionWorld::Current().Raycast(origin, direction, unlimited, stance.walkable);
}

SuperGround::GroundHit Found(const Engine::CastHit& hit) { return {hit.point, hit.normal, hit.distance}; }

float StandAngleOf(const Engine::CastHit& hit) {
  return SuperCollisionType::StandAngleOf(hit.collider->Object());
}

}  // namespace

void SuperGround::ProbeGround(const Stance& stance, const glm::vec3& origin) {
  *this = {};
  // Lifted by 0.05 and slightly slimmer, 0.4975 for a radius of 0.5, so that ground on which the
  // feet already rest still lies ahead of the cast.
  const glm::vec3 start = origin + Engine::UP * tolerance;
  const float radius = stance.radius - tolerance * tolerance;
  const auto hit =
      Engine::CollisionWorld::Current().SphereCast(start, radius, -Engine::UP, unlimited, stance.walkable);
  if (!hit) return ProbeBelowMiddle(stance, start);
  standAngle = StandAngleOf(*hit);
  primaryGround = Found(*hit);
  // A contact below the middle leaves near and far ground unset, and IsGrounded then goes by
  // distance alone. ProbeAround needs the offset to know which way is outwards.
  if (glm::length(Level(hit->point - stance.position)) >= tinyTolerance) ProbeAround(stance);
}

// The feet touch the ground beside their middle: it may be an edge or a slope.
void SuperGround::ProbeAround(const Stance& stance) {
  const glm::vec3 contact = primaryGround->point;
  const glm::vec3 toCenter = Level(VectorExtension::Normalized(stance.position - contact) * tinyTolerance);
  const glm::quat outwards =
      glm::angleAxis(glm::radians(-80.0f), VectorExtension::Normalized(glm::cross(toCenter, Engine::UP)));
  const glm::vec3 nearPoint = contact + toCenter + Engine::UP * tinyTolerance;
  // The way outwards is turned up by 80 degrees and tripled: an offset of 0.01 ends about 0.03
  // above the contact and 0.005 outside of it.
  const glm::vec3 farPoint = contact + outwards * -toCenter * 3.0f;

  const auto nearHit = Cast(nearPoint, -Engine::UP, stance);
  const auto farHit = Cast(farPoint, -Engine::UP, stance);
  nearGround = nearHit ? Found(*nearHit) : GroundHit{};
  // A miss is stored as an all-zero hit, not as an unset one. Its zero normal reads as level, so
  // IsGrounded still checks how far the contact is from the middle.
  farGround = farHit ? Found(*farHit) : GroundHit{};

  if (IsSteep(primaryGround->normal)) ProbeFlush(stance);
  if (IsSteep(nearGround->normal) || nearGround->distance > tolerance) {
    ProbeStep(stance, nearPoint, nearHit ? StandAngleOf(*nearHit) : SuperCollisionType::DEFAULT_STAND_ANGLE);
  }
}

void SuperGround::ProbeFlush(const Stance& stance) {
  const glm::vec3 normal = primaryGround->normal;
  const auto foot = Cast(primaryGround->point + normal * tinyTolerance, DownSlope(normal), stance);
  if (foot) flushGround = SimulateSphereCast(stance, foot->normal);
}

void SuperGround::ProbeStep(const Stance& stance, const glm::vec3& nearPoint, float nearStandAngle) {
  // Measured by the stand angle of the solid that the near ray hit, which may differ from that of
  // the primary ground.
  if (DegreesFromUp(nearGround->normal) <= nearStandAngle) {
    stepGround = nearGround;
  } else if (const auto foot = Cast(nearPoint, DownSlope(nearGround->normal), stance)) {
    stepGround = Found(*foot);
  }
}

// The feet are pressed so far into something that they can't fall onto it.
void SuperGround::ProbeBelowMiddle(const Stance& stance, const glm::vec3& origin) {
  const auto hit = Cast(origin, -Engine::UP, stance);
  if (!hit) {
    return DLog::LogError(
        "[SuperCharacterComponent]: No ground was found below the player; player has escaped level");
  }
  standAngle = StandAngleOf(*hit);
  primaryGround = SimulateSphereCast(stance, hit->normal);
  if (!primaryGround) primaryGround = Found(*hit);
}

// Where a sphere that rests on such a slope would touch it.
SuperGround::MaybeHit SuperGround::SimulateSphereCast(const Stance& stance, const glm::vec3& groundNormal) {
  const float angle = glm::radians(DegreesFromUp(groundNormal));
  glm::vec3 origin = stance.position + Engine::UP * tolerance;
  // The contact of a resting sphere moves up the slope: with radius 0.5 and 60 degrees by 0.433
  // sideways and 0.25 upwards. Level ground has no such direction to normalize, hence the check.
  if (angle > 1e-6f) {
    const glm::vec3 upSlope = -glm::cross(glm::cross(groundNormal, stance.down), groundNormal);
    origin += VectorExtension::Normalized(Level(upSlope)) * std::sin(angle) * stance.radius;
    origin += Engine::UP * (1 - std::cos(angle)) * stance.radius;
  }
  const auto hit = Cast(origin, stance.down, stance);
  if (!hit) return std::nullopt;
  return GroundHit{hit->point, hit->normal, hit->distance - tolerance};
}

bool SuperGround::IsGrounded(const Stance& stance, float distance) const {
  if (!primaryGround || primaryGround->distance > distance) return false;
  if (!farGround) return true;
  // With steep ground outside, only the foot of the slope can carry the character.
  if (IsSteep(farGround->normal)) return IsFlatWithin(flushGround, distance);
  if (OnSteadyGround(stance, farGround->normal, primaryGround->point)) return true;
  return (IsFlatWithin(nearGround, distance) &&
          !OnSteadyGround(stance, nearGround->normal, nearGround->point)) ||
         IsFlatWithin(stepGround, distance);
}

bool SuperGround::OnSteadyGround(const Stance& stance, const glm::vec3& normal, const glm::vec3& point) {
  // Flat ground must be touched within half the radius, ground of 60 degrees or more within 0.85
  // of it. At 30 degrees and radius 0.5 the limit is 0.675 * 0.5 = 0.3375.
  const float steepness = glm::clamp(DegreesFromUp(normal) / groundingUpperBoundAngle, 0.0f, 1.0f);
  const float allowed = glm::mix(groundingMinPercentFromCenter, groundingMaxPercentFromCenter, steepness);
  return glm::length(Level(point - stance.position)) <= allowed * stance.radius;
}

bool SuperGround::IsSteep(const glm::vec3& normal) const { return DegreesFromUp(normal) > standAngle; }

bool SuperGround::IsFlatWithin(const MaybeHit& hit, float distance) const {
  return hit && DegreesFromUp(hit->normal) < standAngle && hit->distance < distance;
}
