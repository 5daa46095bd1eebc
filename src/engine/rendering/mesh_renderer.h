#pragma once

#include <string_view>
#include <vector>

#include "engine/rendering/renderer.h"
#include "engine/rendering/shape.h"

namespace Engine {

// Draws flat shapes on its object, the later over the earlier.
class MeshRenderer final : public Renderer {
 public:
  static constexpr std::string_view TypeName = "Engine.MeshRenderer";

  std::vector<Shape> shapes;

  void Draw(Drawing& drawing) const override;

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
