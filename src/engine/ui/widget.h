#pragma once

#include <string>
#include <string_view>

#include "engine/math/color.h"
#include "engine/math/rect.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/layout/anchors.h"
#include "engine/ui/pictures/box.h"

namespace Engine {

class Drawing;

// A rectangle of the interface, drawn while it runs by the camera that draws its object's layer. It lies in
// the units of its object, whose place, turn and scale it follows. Everything may change at any time and
// counts from then on.
class Widget : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.Widget";

  // A plain widget draws nothing, but its alpha dims everything below it, as every widget's does.
  Color color = Color::WHITE;

  // Within its panel, whose own depth comes first. Of equals the later in the hierarchy lies on top.
  int depth = 0;

  glm::vec2 size{100, 100};
  glm::vec2 pivot{0.5f, 0.5f};  // the point of it that lies at its object's origin; (0, 0) is lower left

  // Lets one side follow the other.
  enum class AspectSource { Free, Width, Height };
  AspectSource aspectSource = AspectSource::Free;
  float aspectRatio = 1;  // width / height

  // Measured on a widget of the target object; without a target, on the screen. They take hold when the
  // widget is enabled, when the screen has changed its size and when they are updated.
  Anchors anchors;
  Ref<SceneObject> anchorTarget;
  void UpdateAnchors();  // its own, then those of all widgets below it

  // What is drawn.
  virtual glm::vec2 DrawnSize() const;
  virtual Rect LocalRect() const;  // x and y are the lower left corner
  float DrawnAlpha() const;        // with that of all widgets and panels above it
  bool IsVisible() const;          // not hidden, transparent, clipped away or without a camera
  Color DrawnColor() const;        // faded by that alpha
  virtual void Draw(Drawing& drawing) const;
  virtual std::string Content() const;  // for people: what it shows, empty for nothing

  // A point of the rectangle, (0, 0) lower left to (1, 1).
  glm::vec3 WorldPoint(const glm::vec2& fraction) const;
  // In pixels. The middle is where a finger that means this widget goes.
  glm::vec2 ScreenPoint(const glm::vec2& fraction = {0.5f, 0.5f}) const;
  bool Covers(const glm::vec3& worldPoint) const;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void OnStarted() override;
  void OnDisabled() override;

 private:
  bool IsClippedAway() const;
  Box AnchorBox() const;
  void FollowAnchors();
  static void FollowAnchorsBelow(const SceneObject& object);
};

template <>
struct EnumRange<Widget::AspectSource> {
  static constexpr auto first = Widget::AspectSource::Free;
  static constexpr auto last = Widget::AspectSource::Height;
};

}  // namespace Engine
