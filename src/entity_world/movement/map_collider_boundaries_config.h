#pragma once

#include <array>
#include <glm/glm.hpp>
#include <optional>
#include <vector>

#include "engine/collision/collider.h"
#include "engine/scene/component.h"

// The solid frame of a map: its walls, and under `top` and `bottom` the boxes of its ceiling and its ground.
class MapColliderBoundariesConfig final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "MapColliderBoundariesConfig";

  Engine::Ref<Engine::SceneObject> left;
  Engine::Ref<Engine::SceneObject> right;
  Engine::Ref<Engine::SceneObject> top;
  Engine::Ref<Engine::SceneObject> bottom;

  void Fields(Engine::FieldList& fields) override;

  std::array<Engine::Ref<Engine::SceneObject>, 2> ShowWalls() const { return {left, right}; }

  // The top of the ground under a place, and the bottom of the ceiling over it: that of the first box from
  // the left that reaches there. None where no box does.
  std::optional<float> GroundHeight(const glm::vec3& position) const;
  std::optional<float> CeilingHeight(const glm::vec3& position) const;
  // The place at that height, from above as from below; unchanged where there is no box.
  glm::vec3 ClampPositionToGround(const glm::vec3& position) const;
  glm::vec3 ClampPositionToCeil(const glm::vec3& position) const;

  // From left to right. Found at the first question; boxes that are added or moved sideways later don't
  // count.
  const std::vector<Engine::Ref<Engine::BoxCollider>>& GetColliders() const;
  const std::vector<Engine::Ref<Engine::BoxCollider>>& GetCeilColliders() const;

 private:
  using Boxes = std::vector<Engine::Ref<Engine::BoxCollider>>;

  mutable std::optional<Boxes> colliders;
  mutable std::optional<Boxes> ceilColliders;
};
