/*
 * Moves a fixed set of rows around as their scroll view moves. Restart collects and lines them up,
 * and subscribes Wrap to the view's moved event, just once however often it is called; Wrap then
 * shifts by the length of the whole set each row that is too far from the window's middle.
 */
#include "engine/ui/layout/wrap_content.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/controls/scroll_view.h"

namespace Engine {
namespace {

void SetHeight(SceneObject& row, float height) {
  const glm::vec3& position = row.transform.LocalPosition();
  row.transform.SetLocalPosition({position.x, height, position.z});
}

}  // namespace

void WrapContent::Restart() {
  rows.clear();
  for (std::size_t i = 0; i < Object().ChildCount(); ++i) {
    if (Object().Child(i).IsActive()) rows.emplace_back(Object().Child(i));
  }
  const auto isAbove = [](const Ref<SceneObject>& a, const Ref<SceneObject>& b) {
    return a->transform.LocalPosition().y > b->transform.LocalPosition().y;
  };
  std::stable_sort(rows.begin(), rows.end(), isAbove);
  for (std::size_t i = 0; i < rows.size(); ++i) {
    SetHeight(*rows[i], static_cast<float>(i) * -itemSize);
  }

  if (!scrollView) {
    scrollView = Object().FindInParents<ScrollView>();
    if (!scrollView) throw NullReferenceException(fmt::format("'{}' is in no scroll view", Object().name));
    scrollView->moved.Subscribe([self = Ref<WrapContent>(*this)] {
      if (self) self->Wrap();
    });
  }
  Wrap();
}

void WrapContent::Wrap() {
  const float span = itemSize * static_cast<float>(rows.size());
  const float middle = Object().transform.ToLocal(scrollView->WorldPoint({0.5f, 0.5f})).y;
  for (std::size_t i = 0; i < rows.size(); ++i) {
    const float y = rows[i]->transform.LocalPosition().y;
    const float distance = y - middle;
    // Five rows of 100 span 500. With the middle at 0 a row at 300 is beyond 250 and goes to -200.
    if (std::abs(distance) <= span / 2) continue;
    const bool toTop = distance < 0;
    // A refused row stays where it is and is asked about again at the next move.
    if (!MayMove(i, toTop)) continue;
    SetHeight(*rows[i], toTop ? y + span : y - span);
    OnMoved(i, toTop);
  }
}

}  // namespace Engine
