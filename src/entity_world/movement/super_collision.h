#pragma once

#include <glm/glm.hpp>

#include "engine/scene/component.h"

struct CollisionSphere;

// What a solid part of the map is like to stand on. Those that don't carry one are like a fresh one.
class SuperCollisionType final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SuperCollisionType";
  static constexpr float DEFAULT_STAND_ANGLE = 80;

  float StandAngle = DEFAULT_STAND_ANGLE;  // degrees; nobody stands on what is steeper
  float SlopeLimit = 80;                   // degrees

  void Fields(Engine::FieldList& fields) override;

  static float StandAngleOf(const Engine::SceneObject& solid);
};

// Where a character ran into something. Good for the call that hands it over.
struct SuperCollision {
  const CollisionSphere* collisionSphere;
  Engine::SceneObject* gameObject;  // what it ran into
  glm::vec3 point;
  glm::vec3 normal;  // of the surface, away from it
};
