#pragma once

#include <string>
#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// Draws the model on its object.
class MeshRenderer final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.MeshRenderer";

  // What lies at equal distance is drawn by layer, then by order; the greater covers the lesser.
  std::string sortingLayer = "Default";
  int orderInLayer = 0;

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
