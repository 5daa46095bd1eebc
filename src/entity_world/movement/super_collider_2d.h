#pragma once

#include <glm/glm.hpp>

#include "engine/collision/collider.h"

// Brings round things back onto the boxes into which they have sunk.
namespace SuperCollider2D {

// Above the box for whatever is nearer to its top or bottom than to a side.
glm::vec2 ClosestPointOnSurface(const Engine::BoxCollider& box, const glm::vec2& point);
// Zero for what isn't a box.
glm::vec2 ClosestPointOnSurface(const Engine::Collider& collider, const glm::vec2& point);

}  // namespace SuperCollider2D
