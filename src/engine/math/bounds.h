#pragma once

#include <glm/glm.hpp>

namespace Engine {

// A box along the axes. `size` is its whole extent.
struct Bounds {
  glm::vec3 center{0};
  glm::vec3 size{0};

  bool operator==(const Bounds&) const = default;
};

}  // namespace Engine
