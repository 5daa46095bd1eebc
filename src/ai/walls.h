#pragma once

#include <optional>

#include "entity_world/movement/direction.h"

class MovementComponent;

namespace AISystem {

// How far the next wall or closed gate is; none when there is none within the distance.
std::optional<float> DistanceToWall(const MovementComponent& from, Direction side, float distance);

}  // namespace AISystem
