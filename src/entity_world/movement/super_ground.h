#pragma once

#include <glm/glm.hpp>
#include <optional>

#include "engine/collision/collision_world.h"
#include "entity_world/movement/super_collision.h"

// What lies below a character's feet, and whether it may stand on it: not on the very edge of a box, nor on
// a slope that is too steep.
class SuperGround {
 public:
  // How a character stands while it looks.
  struct Stance {
    glm::vec3 position;
    glm::vec3 down;  // along the character's own body
    float radius;    // of its feet
    Engine::LayerMask walkable;
  };

  struct GroundHit {
    glm::vec3 point;
    glm::vec3 normal;
    float distance;
  };

  // Looks anew, from the middle of the feet. An error in the log when there is nothing at all.
  void ProbeGround(const Stance& stance, const glm::vec3& origin);
  // By what the last look has found, no further away than that.
  bool IsGrounded(const Stance& stance, float distance) const;

 private:
  using MaybeHit = std::optional<GroundHit>;

  void ProbeAround(const Stance& stance);
  void ProbeFlush(const Stance& stance);
  void ProbeStep(const Stance& stance, const glm::vec3& nearPoint, float nearStandAngle);
  void ProbeBelowMiddle(const Stance& stance, const glm::vec3& origin);
  static MaybeHit SimulateSphereCast(const Stance& stance, const glm::vec3& groundNormal);
  static bool OnSteadyGround(const Stance& stance, const glm::vec3& normal, const glm::vec3& point);
  bool IsSteep(const glm::vec3& normal) const;
  bool IsFlatWithin(const MaybeHit& hit, float distance) const;

  float standAngle = SuperCollisionType::DEFAULT_STAND_ANGLE;  // of the primary ground
  MaybeHit primaryGround;                                      // straight below
  MaybeHit nearGround;                                         // just inside of where the feet touch that,
  MaybeHit farGround;                                          // and just outside
  MaybeHit stepGround;   // the top of a ledge that the character is pressed against
  MaybeHit flushGround;  // at the foot of a steep slope
};
