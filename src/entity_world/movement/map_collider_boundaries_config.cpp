/*
 * Tells how high a map's ground or ceiling is at a given x. The boxes under the bottom or top
 * object are collected and sorted at the first question and kept; HeightAt then walks that list,
 * and the clamping methods put its answer in place of y.
 */
#include "entity_world/movement/map_collider_boundaries_config.h"

#include <algorithm>

#include "engine/scene/field_list.h"

namespace {

using Boxes = std::vector<Engine::Ref<Engine::BoxCollider>>;

float PlaceOnX(const Engine::BoxCollider& box) { return box.Object().transform.Position().x; }

Boxes FindBoxes(const Engine::Ref<Engine::SceneObject>& parent) {
  if (!parent) return {};
  std::vector<Engine::BoxCollider*> found = parent->FindAllInChildren<Engine::BoxCollider>();
  // Sorted by the x of their objects, not by their left edges; boxes at the same x keep the order
  // in which they were found.
  std::stable_sort(found.begin(), found.end(),
                   [](const auto* a, const auto* b) { return PlaceOnX(*a) < PlaceOnX(*b); });
  return {found.begin(), found.end()};
}

// Half a height above the middle of the first box that reaches there, or half a height below it.
std::optional<float> HeightAt(const Boxes& boxes, float x, float halves) {
  for (const auto& reference : boxes) {
    const Engine::BoxCollider* const box = reference.Get();
    // The list outlives its boxes, so a reference in it may have become empty.
    if (box == nullptr) continue;
    const glm::vec3 place = box->Object().transform.Position();
    // Both edges belong to the box: at x 4 and 2 wide it reaches from 3 to 5. With its middle at
    // height 0 and a height of 1, halves of 0.5 give 0.5, the top, and -0.5 gives the bottom.
    if (std::abs(place.x - x) <= box->size.x * 0.5f) return place.y + box->center.y + box->size.y * halves;
  }
  return std::nullopt;
}

}  // namespace

void MapColliderBoundariesConfig::Fields(Engine::FieldList& fields) {
  fields("left", left);
  fields("right", right);
  fields("top", top);
  fields("bottom", bottom);
}

std::optional<float> MapColliderBoundariesConfig::GroundHeight(const glm::vec3& position) const {
  return HeightAt(GetColliders(), position.x, 0.5f);
}

std::optional<float> MapColliderBoundariesConfig::CeilingHeight(const glm::vec3& position) const {
  return HeightAt(GetCeilColliders(), position.x, -0.5f);
}

glm::vec3 MapColliderBoundariesConfig::ClampPositionToGround(const glm::vec3& position) const {
  return {position.x, GroundHeight(position).value_or(position.y), position.z};
}

glm::vec3 MapColliderBoundariesConfig::ClampPositionToCeil(const glm::vec3& position) const {
  return {position.x, CeilingHeight(position).value_or(position.y), position.z};
}

const Boxes& MapColliderBoundariesConfig::GetColliders() const {
  // An empty list is kept as well, so a map without such boxes is searched once.
  if (!colliders) colliders = FindBoxes(bottom);
  return *colliders;
}

const Boxes& MapColliderBoundariesConfig::GetCeilColliders() const {
  if (!ceilColliders) ceilColliders = FindBoxes(top);
  return *ceilColliders;
}
