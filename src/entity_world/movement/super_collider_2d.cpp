/*
 * Pushes a point out to the surface of a box, working in the box's own space so that position and
 * rotation drop out; a collider of another kind gives zero.
 */
#include "entity_world/movement/super_collider_2d.h"

#include "engine/scene/scene_object.h"

namespace SuperCollider2D {

glm::vec2 ClosestPointOnSurface(const Engine::BoxCollider& box, const glm::vec2& point) {
  const Engine::Transform& transform = box.Object().transform;
  const glm::vec3 local = transform.ToLocal({point, 0}) - box.center;
  const glm::vec2 half = glm::vec2(box.size) / 2.0f;
  glm::vec2 surface = glm::clamp(glm::vec2(local), -half, half);
  // How far the clamped point lies inside each side. With half (2, 1), local (1.5, 0) has depth
  // (0.5, 1) and leaves sideways at x = 2. Equal depths, as at a corner, leave the point as it is.
  const glm::vec2 depth = half - glm::abs(surface);
  if (depth.x < depth.y) {
    surface.x = surface.x < 0 ? -half.x : half.x;
  } else if (depth.x > depth.y) {
    surface.y = half.y;
  }
  return transform.ToWorld(glm::vec3(surface, local.z) + box.center);
}

glm::vec2 ClosestPointOnSurface(const Engine::Collider& collider, const glm::vec2& point) {
  const auto* const box = dynamic_cast<const Engine::BoxCollider*>(&collider);
  return box == nullptr ? glm::vec2(0) : ClosestPointOnSurface(*box, point);
}

}  // namespace SuperCollider2D
