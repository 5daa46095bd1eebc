/*
 * Finds the running colliders that a cast meets or a shape touches. Each query goes through
 * VisitNear, which first sorts out by bounding spheres what can't be reached, gathers the rest in
 * order of creation, and then hands them to the query's exact test. The gathered list is one
 * member shared by all queries, so a visitor must not start another query, nor may two threads ask
 * at the same time.
 */
#include "engine/collision/collision_world.h"

#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"

namespace Engine {
namespace {

// Colliders on a layer that doesn't exist are never found.
bool IsLayer(int layer) { return MaskOfLayer(layer) != 0; }

}  // namespace

// ---- who is there ----

void CollisionWorld::Enter(Collider& collider) {
  // Given once and kept when the collider is disabled and enabled again, so its place in the order
  // stays. 0 means that it has none yet.
  if (collider.number == 0) collider.number = ++lastNumber;
  const int layer = collider.Object().Layer();
  if (!IsLayer(layer)) return;
  std::vector<Collider*>& colliders = collidersOnLayer[layer];
  // One that comes back has a lower number than later ones, so it can't just go to the end.
  // VisitNear relies on this order.
  colliders.insert(std::upper_bound(colliders.begin(), colliders.end(), &collider, WasCreatedBefore),
                   &collider);
}

void CollisionWorld::Leave(Collider& collider, int layer) {
  if (IsLayer(layer)) std::erase(collidersOnLayer[layer], &collider);
}

bool CollisionWorld::WasCreatedBefore(const Collider* a, const Collider* b) { return a->number < b->number; }

// Written so that a place that is not a number is near nothing.
bool CollisionWorld::Path::Passes(const glm::dvec3& center, double reach) const {
  const glm::dvec3 toShape = center - origin;
  // The vector from the nearest point of the way to the shape. On a way of 10 along x from the
  // origin, a centre at (12, 1, 0) is measured from (10, 0, 0) and is about 2.24 apart.
  const glm::dvec3 apart = toShape - direction * std::clamp(glm::dot(toShape, direction), 0.0, distance);
  // The exact overlap tests also accept shapes that are TOUCH apart, so these must not be dropped
  // here.
  const double widest = radius + reach + TOUCH;
  return glm::dot(apart, apart) <= widest * widest;
}

template <class Visit>
void CollisionWorld::VisitNear(const Path& path, LayerMask layers, const Visit& visit) const {
  near.clear();
  for (int layer = 0; layer < LAYER_COUNT; ++layer) {
    if ((MaskOfLayer(layer) & layers) == 0) continue;
    for (Collider* const collider : collidersOnLayer[layer]) {
      // Also brings the stand up to date, which is why the visit below can read it directly.
      const Collider::Stand& stand = collider->CurrentStand();
      if (!path.Passes(stand.shape.center, stand.reach)) continue;
      // Those of one layer are in order already, so only few have to go between others.
      const bool isLast = near.empty() || WasCreatedBefore(near.back(), collider);
      near.insert(
          isLast ? near.end() : std::upper_bound(near.begin(), near.end(), collider, WasCreatedBefore),
          collider);
    }
  }
  // Starts only when all layers are gathered, as the order of creation runs across layers.
  for (Collider* const collider : near) visit(*collider, collider->stand.shape);
}

// ---- casts ----

std::optional<CastHit> CollisionWorld::Raycast(const glm::vec3& origin, const glm::vec3& direction,
                                               float distance, LayerMask layers) const {
  return SphereCast(origin, 0, direction, distance, layers);
}

std::optional<CastHit> CollisionWorld::SphereCast(const glm::vec3& origin, float radius,
                                                  const glm::vec3& direction, float distance,
                                                  LayerMask layers) const {
  std::optional<CastHit> nearest;
  const double length = glm::length(glm::dvec3(direction));
  // Put this way round, it also turns away a length or distance that is not a number.
  if (!(length > 0 && distance >= 0)) return nearest;
  // With a direction of length 1 the impact's distance is one in the world, however long the given
  // direction was.
  const Path path{origin, glm::dvec3(direction) / length, distance, radius};
  double limit = distance;
  VisitNear(path, layers, [&](Collider& collider, const RoundedBox& shape) {
    const std::optional<Impact> impact = Cast(shape, path.origin, path.direction, path.radius);
    // The first limit is the whole distance, so a hit right at its end counts. Since older
    // colliders are visited first, the older of two equally near ones stays.
    if (!impact || !(impact->distance <= limit)) return;
    // The impact tells where the sphere's centre stops; the touched point lies one radius from
    // there, against the normal.
    const glm::dvec3 point = path.origin + path.direction * impact->distance - impact->normal * path.radius;
    nearest = CastHit{point, impact->normal, static_cast<float>(impact->distance), &collider};
    // A later collider must be nearer by more than rounding makes it.
    limit = impact->distance - TOUCH;
  });
  return nearest;
}

// ---- overlaps ----

void CollisionWorld::OverlapSphere(const glm::vec3& center, float radius, std::vector<Collider*>& found,
                                   LayerMask layers) const {
  Overlap({.center = center, .radius = radius}, layers, found);
}

void CollisionWorld::OverlapCapsule(const glm::vec3& pointA, const glm::vec3& pointB, float radius,
                                    std::vector<Collider*>& found, LayerMask layers) const {
  const glm::dvec3 a = pointA, b = pointB;
  // A capsule's core lies along its second axis, so that axis is turned to point from one end to
  // the other.
  const glm::dmat3 axes = glm::mat3_cast(glm::dquat(RotationBetween(UP, pointB - pointA)));
  // Ends at y = 0 and y = 4 give a centre at 2 and a half length of 2, to which the radius is
  // added all around.
  Overlap({(a + b) / 2.0, axes, {0, glm::length(b - a) / 2, 0}, radius}, layers, found);
}

void CollisionWorld::OverlapBox(const glm::vec3& center, const glm::vec3& halfExtents,
                                const glm::quat& rotation, std::vector<Collider*>& found,
                                LayerMask layers) const {
  const glm::dmat3 axes = glm::mat3_cast(glm::normalize(glm::dquat(rotation)));
  Overlap({center, axes, halfExtents, 0}, layers, found);
}

void CollisionWorld::Overlap(const RoundedBox& area, LayerMask layers, std::vector<Collider*>& found) const {
  found.clear();
  // A path of no length: the sphere around the area stands still, and its reach serves as the
  // radius.
  VisitNear({area.center, {}, 0, area.Reach()}, layers, [&](Collider& collider, const RoundedBox& shape) {
    if (Touches(area, shape)) found.push_back(&collider);
  });
}

}  // namespace Engine
