#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/application_part.h"

namespace Engine {

// A set of layers, one bit each.
using LayerMask = std::uint32_t;

inline constexpr int LAYER_COUNT = 32;
inline constexpr LayerMask ALL_LAYERS = ~LayerMask{0};

// Empty for a number that is no layer's.
constexpr LayerMask MaskOfLayer(int layer) {
  return layer >= 0 && layer < LAYER_COUNT ? LayerMask{1} << layer : LayerMask{0};
}

// The names of the layers that scene objects lie on. Layer 0 is "Default"; the game names the others.
class Layers : public ApplicationPart<Layers> {
 public:
  // Gives the layers from 1 on their names, in place of earlier ones.
  void Define(const std::vector<std::string>& layerNames);

  int Index(std::string_view name) const;  // fails for an unknown name
  std::string_view Name(int index) const;  // empty for a layer without one

 private:
  std::vector<std::string> names{"Default"};
};

}  // namespace Engine
