/*
 * Projects the target's place in the world through the game camera and puts this object at the
 * same spot of the interface camera. OnStarted looks up cameras that weren't set, and switches the
 * component off if there is no target. Visibility is changed on the children and not on this
 * object, so LateUpdate can go on running and show them again.
 */
#include "characters/hud/ui_follow_target.h"

#include "engine/scene/field_list.h"
#include "foundation/dlog.h"

void UIFollowTarget::Fields(Engine::FieldList& fields) {
  fields("disableIfInvisible", disableIfInvisible);
  fields("disableAffectVisible", disableAffectVisible);
  fields("offset", offset);
  fields("offset3d", offset3d);
}

void UIFollowTarget::OnStarted() {
  if (!target) {
    DLog::LogError("Expected to have 'target' set to a valid transform", &Object());
    return SwitchOn(false);
  }
  if (!gameCamera) gameCamera = Engine::Camera::Main();
  if (!uiCamera) uiCamera = Engine::Camera::ForLayer(Object().Layer());
  if (!disableAffectVisible) SetVisible(false);
}

void UIFollowTarget::LateUpdate() {
  if (!target || !gameCamera || !uiCamera) return;
  const glm::vec3 seen = gameCamera->ViewPoint(target->transform.Position() + offset3d);
  // The view runs from 0 to 1 on both axes; its very edge counts as outside.
  const bool isOnScreen = 0 < seen.x && seen.x < 1 && 0 < seen.y && seen.y < 1;
  const bool shows = isOnScreen || !disableIfInvisible;
  if (shows != isVisible && !disableAffectVisible) SetVisible(shows);
  if (!shows) return;
  Engine::Transform& transform = Object().transform;
  transform.SetPosition(uiCamera->WorldPoint(seen));
  const glm::vec3 place = transform.LocalPosition();
  // Rounded down to whole units, 12.7 to 12 and -3.2 to -4. The offset is added afterwards and so
  // keeps its fraction; depth comes from it alone.
  transform.SetLocalPosition(glm::vec3(std::floor(place.x), std::floor(place.y), 0) + offset);
}

void UIFollowTarget::SetVisible(bool isShown) {
  isVisible = isShown;
  for (std::size_t i = 0; i < Object().ChildCount(); ++i) Object().Child(i).SetActive(isShown);
}
