/*
 * Brings boxes, spheres and capsules into one form, a rounded box in the world, so that the
 * queries need to know no other. Each kind gives its scaled measures through Scaled, and
 * CurrentStand adds place and turn and keeps the result. Enabling and disabling enter the collider
 * in the CollisionWorld and take it out, under its object's layer.
 */
#include "engine/collision/collider.h"

#include "engine/collision/collision_world.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"

namespace Engine {

Bounds Collider::WorldBounds() const {
  const RoundedBox& shape = Shape();
  glm::dvec3 half{shape.radius};
  // Each half edge adds its share along the world's axes: a square with halves of 1, turned by 45
  // degrees, reaches 0.71 + 0.71 = 1.41.
  for (int i = 0; i < 3; ++i) half += glm::abs(shape.axes[i]) * shape.half[i];
  return {shape.center, 2.0 * half};
}

NearestSurface Collider::FindNearestSurface(const glm::vec3& point) const {
  return Engine::FindNearestSurface(Shape(), point);
}

void Collider::Fields(FieldList& fields) {
  fields("center", center);
  fields("isTrigger", isTrigger);
}

void Collider::OnEnabled() { CollisionWorld::Current().Enter(*this); }
void Collider::OnDisabled() { CollisionWorld::Current().Leave(*this, Object().Layer()); }

void Collider::OnLayerChanged(int oldLayer) {
  // Enter reads the layer from the object, but the collider is still listed under the old one,
  // which Leave must therefore be told.
  CollisionWorld::Current().Leave(*this, oldLayer);
  CollisionWorld::Current().Enter(*this);
}

const Collider::Stand& Collider::CurrentStand() const {
  const Transform& transform = Object().transform;
  const std::uint64_t lastChange = transform.LastChange();
  const glm::vec3 measures = Measures();
  // The fields are public and change without notice, so they are compared as well as the
  // transform.
  if (stand.lastChange != lastChange || stand.localCenter != center || stand.measures != measures) {
    RoundedBox shape = Scaled(glm::abs(transform.Scale()));
    shape.center = transform.ToWorld(center);
    shape.axes = glm::mat3_cast(glm::normalize(glm::dquat(transform.Rotation())));
    stand = {lastChange, center, measures, shape, shape.Reach()};
  }
  return stand;
}

void BoxCollider::Fields(FieldList& fields) {
  Collider::Fields(fields);
  fields("size", size);
}

RoundedBox BoxCollider::Scaled(const glm::dvec3& scale) const {
  return {.half = scale * glm::abs(glm::dvec3(size)) / 2.0};
}

void SphereCollider::Fields(FieldList& fields) {
  Collider::Fields(fields);
  fields("radius", radius);
}

RoundedBox SphereCollider::Scaled(const glm::dvec3& scale) const {
  return {.radius = std::abs(radius) * std::max({scale.x, scale.y, scale.z})};
}

void CapsuleCollider::Fields(FieldList& fields) {
  Collider::Fields(fields);
  fields("radius", radius);
  fields("height", height);
}

RoundedBox CapsuleCollider::Scaled(const glm::dvec3& scale) const {
  const double across = std::abs(radius) * std::max(scale.x, scale.z);
  // The height includes the round ends: radius 0.5 and height 2 leave a core of half length 0.5. A
  // height below twice the radius leaves a sphere.
  return {.half = {0, std::max(std::abs(height) * scale.y / 2 - across, 0.0), 0}, .radius = across};
}

}  // namespace Engine
