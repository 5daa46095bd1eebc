/*
 * Stores the names in one vector whose position is the layer number, so lookups in both directions
 * need no second table.
 */
#include "engine/scene/layers.h"

#include <fmt/format.h>

#include <algorithm>

namespace Engine {

void Layers::Define(const std::vector<std::string>& layerNames) {
  // "Default" holds slot 0, so 31 names still fit; 32 throw before the earlier names are touched.
  if (layerNames.size() >= LAYER_COUNT) {
    throw ArgumentException(
        fmt::format("{} layers are more than the {} there are", layerNames.size(), LAYER_COUNT - 1));
  }
  names.resize(1);
  names.insert(names.end(), layerNames.begin(), layerNames.end());
}

int Layers::Index(std::string_view name) const {
  const auto found = std::find(names.begin(), names.end(), name);
  if (found == names.end()) throw ArgumentException(fmt::format("There is no layer '{}'", name));
  return static_cast<int>(found - names.begin());
}

std::string_view Layers::Name(int index) const {
  return index >= 0 && index < static_cast<int>(names.size()) ? names[index] : std::string_view();
}

}  // namespace Engine
