/*
 * Zooms the camera to a point beside the caster and moves that point along with it. Start asks the
 * environment for the zoom and keeps the target object it returns; the element is finished when
 * that object is gone.
 */
#include "skills/elements/camera/camera_cinematic_zoom_to_self.h"

#include "skills/config/actions/camera_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

CameraCinematicZoomToSelf::CameraCinematicZoomToSelf(const BaseEvent& ef, Environment& world,
                                                     Character& castingCharacter)
    : fx(RecordAs<CinematicZoomToSelfFx>(RecordAs<CameraAction>(ef.action)->fx)),
      environment(world),
      caster(castingCharacter) {}

void CameraCinematicZoomToSelf::Start() {
  // Worked out once, so a caster that turns during the zoom doesn't swing the camera to its other
  // side.
  offset = VectorExtension::FlipFollowDirection(fx->offset, caster->FacingDirection(), Direction::Right);
  zoomTarget = environment.PerformCameraCinematicZoom(glm::vec2(caster->Position()) + offset,
                                                      fx->easeDuration, fx->holdDuration, fx->zoomLevel);
}

// Needs a live zoomTarget, so it may run only after Start and while IsFinished is false.
void CameraCinematicZoomToSelf::Update(float) {
  zoomTarget->transform.SetPosition({glm::vec2(caster->Position()) + offset, 0});
}

}  // namespace Skills
