#pragma once

#include <limits>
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
  NearestSurface FindNearestSurface(const glm::vec3& point) const;
  glm::vec3 ClosestPointOnSurface(const glm::vec3& point) const { return FindNearestSurface(point).place; }

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnLayerChanged(int oldLayer) override;

 private:
  friend class CollisionWorld;

  // How it stands in the world. Worked out anew only when something has changed, since there are many queries
  // between two moves.
  struct Stand {
    std::uint64_t lastChange = std::numeric_limits<std::uint64_t>::max();
    glm::vec3 localCenter{0};
    glm::vec3 measures{0};
    RoundedBox shape;
    double reach = 0;
  };
  const Stand& CurrentStand() const;
  const RoundedBox& Shape() const { return CurrentStand().shape; }

  virtual glm::vec3 Measures() const = 0;  // all that its shape depends on
  virtual RoundedBox Scaled(const glm::dvec3& scale) const = 0;

  std::uint64_t number = 0;  // its place in the order, given when it first runs
  mutable Stand stand;
};

class BoxCollider final : public Collider {
 public:
  static constexpr std::string_view TypeName = "Collision.BoxCollider";

  glm::vec3 size{1};

  void Fields(FieldList& fields) override;

 private:
  glm::vec3 Measures() const override { return size; }
  RoundedBox Scaled(const glm::dvec3& scale) const override;
};

// Stays a sphere under uneven scales: the largest counts.
class SphereCollider final : public Collider {
 public:
  static constexpr std::string_view TypeName = "Collision.SphereCollider";

  float radius = 0.5f;

  void Fields(FieldList& fields) override;

 private:
  glm::vec3 Measures() const override { return {radius, 0, 0}; }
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
  glm::vec3 Measures() const override { return {radius, height, 0}; }
  RoundedBox Scaled(const glm::dvec3& scale) const override;
};

}  // namespace Engine
