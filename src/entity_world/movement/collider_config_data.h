#pragma once

#include <glm/glm.hpp>
#include <vector>

#include "engine/collision/collider.h"
#include "engine/scene/component.h"

namespace Engine {
class MemberList;
}

// One of the spheres that a character touches the map with. Those of one character are of one size.
struct CollisionSphere {
  glm::vec2 offset{0, 0};  // from the character, as it faces right
  bool isFeet = false;
  bool isHead = false;

  void Members(Engine::MemberList& members);
};

// How a character's model touches the map. A changed offset counts from the next movement step.
class ColliderConfigData final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ColliderConfigData";

  std::vector<CollisionSphere> spheres{{{0, 0.5f}, true, false}, {{0, 1}}, {{0, 1.5f}, false, true}};
  Engine::Ref<Engine::Collider> ownCollider;
  float radius = 0.5f;

  void Fields(Engine::FieldList& fields) override;

  // Of the spheres above, the last of each kind; none when there is no such sphere.
  CollisionSphere* GetHeadSphere();
  CollisionSphere* GetBodySphere();
  CollisionSphere* GetFeetSphere();
};

// A part of a body, and how much a hit on it counts.
struct WeightCollider {
  float weight = 1;
  int priority = 0;  // of two parts that are hit at once the lower one counts
  Engine::Ref<Engine::Collider> collider;

  void Members(Engine::MemberList& members);
};

class WeightColliders final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "WeightColliders";

  std::vector<WeightCollider> colliders;

  void Fields(Engine::FieldList& fields) override;

  const std::vector<WeightCollider>& Obtain();  // with their places in the list as priorities
};
