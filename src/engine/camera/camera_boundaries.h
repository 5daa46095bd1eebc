#pragma once

#include <limits>
#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// Keeps what the camera beside it shows between two places in world x. Where they are closer together than
// the picture is wide, the camera zooms in. A change counts at once, so they can be moved in every frame,
// also after the camera has moved.
class CameraBoundaries final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.CameraBoundaries";

  float Left() const { return left; }
  void SetLeft(float x);
  float Right() const { return right; }
  void SetRight(float x);

  void Fields(FieldList& fields) override;
  void OnEnabled() override;

 private:
  float left = -std::numeric_limits<float>::infinity();
  float right = std::numeric_limits<float>::infinity();
};

}  // namespace Engine
