#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// Groups the widgets on and below its object, as far as the next panel: they are drawn together, over all
// panels of a lesser depth.
class Panel final : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.Panel";

  int depth = 0;
  float alpha = 1;

  // Cuts everything below it, inner panels too, to the widget on its own object.
  bool clips = false;
  bool Shows(const glm::vec3& worldPoint) const;

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
