/*
 * Measures the way to a wall by casting one ray from the position of the movement component.
 */
#include "ai/walls.h"

#include "engine/collision/collision_world.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/movement/movement_component.h"

namespace AISystem {

std::optional<float> DistanceToWall(const MovementComponent& from, Direction side, float distance) {
  // Both layers go into one mask, so a single cast finds walls and gates alike.
  const Engine::LayerMask walls = EntityLayerNameMethods::ToLayerMask(EntityLayerName::HardBlock) |
                                  EntityLayerNameMethods::ToLayerMask(EntityLayerName::Gate);
  // The vector has length 1 and no depth, so the ray stays in the plane of play.
  const glm::vec3 way(DirectionMethods::ToNormalizedVector2(side), 0);
  const auto hit = Engine::CollisionWorld::Current().Raycast(from.PositionV3(), way, distance, walls);
  return hit.has_value() ? std::optional(hit->distance) : std::nullopt;
}

}  // namespace AISystem
