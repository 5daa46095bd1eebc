/*
 * Helpers that hand back a new vector and leave the one they are given unchanged, for replacing
 * one part, finding a direction or writing it as text.
 */
#pragma once

#include <glm/glm.hpp>
#include <string>

namespace VectorExtension {

inline glm::vec2 Clone(const glm::vec2& v) { return v; }
inline glm::vec2 CloneWithNewX(const glm::vec2& v, float x) { return {x, v.y}; }
inline glm::vec2 CloneWithNewY(const glm::vec2& v, float y) { return {v.x, y}; }
inline glm::vec3 CloneWithNewX(const glm::vec3& v, float x) { return {x, v.y, v.z}; }
inline glm::vec3 CloneWithNewY(const glm::vec3& v, float y) { return {v.x, y, v.z}; }

// Right for an x of 0.
inline glm::vec2 ToLeftOrRightDirection(const glm::vec2& v) { return {v.x < 0 ? -1 : 1, 0}; }

// Zero for zero.
template <class Vector>
Vector Normalized(const Vector& v) {
  const float length = glm::length(v);
  // Dividing by a length of 0 would make each part NaN, so zero is returned as it came.
  return length == 0 ? v : v / length;
}

// "x: 1.5 y: 0 z: -0.125", to three decimals.
std::string ToPreciseString(const glm::vec2& v);
std::string ToPreciseString(const glm::vec3& v);

}  // namespace VectorExtension
