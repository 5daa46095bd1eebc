#pragma once

#include <glm/glm.hpp>

namespace Engine {

// The part of the remaining way that a spring covers in some time: each millisecond takes strength / 1000 of
// what is left. A frame never counts for more than a second.
float SpringFraction(float strength, float seconds);

// Slows a velocity (units a second) down by the same rule and gives the way made meanwhile.
glm::vec3 SpringDampen(glm::vec3& velocity, float strength, float seconds);

}  // namespace Engine
