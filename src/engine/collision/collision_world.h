#pragma once

#include <array>
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <optional>
#include <vector>

#include "engine/collision/collider.h"
#include "engine/core/application_part.h"
#include "engine/scene/layers.h"

namespace Engine {

struct CastHit {
  glm::vec3 point;
  glm::vec3 normal;  // of the surface, away from it
  float distance;    // that the ray or the sphere's centre went
  Collider* collider;
};

// Answers what lies where among the running colliders, triggers included. Exact to 1e-4.
class CollisionWorld : public ApplicationPart<CollisionWorld> {
 public:
  // The nearest hit; of equally near ones, the collider that was created first. What is touched at the start
  // is passed over, and running along a surface is no hit. The direction can have any length but 0, and the
  // distance may be infinite.
  std::optional<CastHit> Raycast(const glm::vec3& origin, const glm::vec3& direction, float distance,
                                 LayerMask layers = ALL_LAYERS) const;
  std::optional<CastHit> SphereCast(const glm::vec3& origin, float radius, const glm::vec3& direction,
                                    float distance, LayerMask layers = ALL_LAYERS) const;

  // All colliders that touch the shape, in order of creation, in place of what the list held: keep the list,
  // and asking again allocates nothing.
  void OverlapSphere(const glm::vec3& center, float radius, std::vector<Collider*>& found,
                     LayerMask layers = ALL_LAYERS) const;
  // The points are the centres of the capsule's ends.
  void OverlapCapsule(const glm::vec3& pointA, const glm::vec3& pointB, float radius,
                      std::vector<Collider*>& found, LayerMask layers = ALL_LAYERS) const;
  void OverlapBox(const glm::vec3& center, const glm::vec3& halfExtents, const glm::quat& rotation,
                  std::vector<Collider*>& found, LayerMask layers = ALL_LAYERS) const;

 private:
  friend class Collider;

  // What a sphere passes on its way.
  struct Path {
    glm::dvec3 origin;
    glm::dvec3 direction;
    double distance;
    double radius;

    bool Passes(const glm::dvec3& center, double reach) const;
  };

  void Enter(Collider& collider);
  void Leave(Collider& collider, int layer);
  static bool WasCreatedBefore(const Collider* a, const Collider* b);
  template <class Visit>
  void VisitNear(const Path& path, LayerMask layers, const Visit& visit) const;
  void Overlap(const RoundedBox& area, LayerMask layers, std::vector<Collider*>& found) const;

  std::array<std::vector<Collider*>, LAYER_COUNT> collidersOnLayer;  // each in order of creation
  mutable std::vector<Collider*> near;                               // kept, so that queries allocate nothing
  std::uint64_t lastNumber = 0;
};

}  // namespace Engine
