#pragma once

#include <string_view>

#include "engine/collision/rounded_box.h"
#include "engine/math/bounds.h"
#include "engine/scene/component.h"

namespace Engine {

// A solid that the collision queries find while it runs. It stands, turns and scales with its object, and
// lies on its layer. Everything may change at any time and counts for the next query.
class Collider : public Component {
 public:
  glm::vec3 center{0};     // in the object's space
  bool isTrigger = false;  // found like any other; who asks sorts them out

  // The box along the world's axes that just holds it.
  Bounds WorldBounds() const;

  // In the world; for a point inside, where it would come out soonest.
  glm::vec3 ClosestPointOnSurface(const glm::vec3& point) const;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  friend class CollisionWorld;

  // The shape's measures under its object's scale.
  virtual RoundedBox Scaled(const glm::dvec3& scale) const = 0;

  // The shape in the world, but for its turn: often its place alone tells that it is too far away.
  RoundedBox Placed() const;
  glm::dmat3 Axes() const;
  RoundedBox Shape() const;

  std::uint64_t number = 0;  // its place in the order, given when it first runs
};

class BoxCollider final : public Collider {
 public:
  static constexpr std::string_view TypeName = "Collision.BoxCollider";

  glm::vec3 size{1};

  void Fields(FieldList& fields) override;

 private:
  RoundedBox Scaled(const glm::dvec3& scale) const override;
};

// Stays a sphere under uneven scales: the largest counts.
class SphereCollider final : public Collider {
 public:
  static constexpr std::string_view TypeName = "Collision.SphereCollider";

  float radius = 0.5f;

  void Fields(FieldList& fields) override;

 private:
  RoundedBox Scaled(const glm::dvec3& scale) const override;
};

// Stands along the y axis, whose scale counts for the height; the larger of the others for the radius.
class CapsuleCollider final : public Collider {
 public:
  static constexpr std::string_view TypeName = "Collision.CapsuleCollider";

  float radius = 0.5f;
  float height = 2;  // over all

  void Fields(FieldList& fields) override;

 private:
  RoundedBox Scaled(const glm::dvec3& scale) const override;
};

}  // namespace Engine
