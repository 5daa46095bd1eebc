#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

class Widget;

// Groups the widgets on and below its object, as far as the next panel: they are drawn together, over all
// panels of a lesser depth.
class Panel final : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.Panel";

  int depth = 0;
  float alpha = 1;

  // Cuts everything below it, inner panels too, to the widget on its own object.
  bool clips = false;
  // The widget that an object's own panel cuts to, if it has one that does.
  static const Widget* WindowOn(const SceneObject& object);

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
