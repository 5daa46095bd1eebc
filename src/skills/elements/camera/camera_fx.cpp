/*
 * Hands a one-off camera effect to the environment, chosen by the type that the fx record states.
 * The constructor checks only the action; whether the fx record matches its stated type shows in
 * Start, where RecordAs throws if it doesn't.
 */
#include "skills/elements/camera/camera_fx.h"

#include "skills/config/actions/camera_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"

namespace Skills {

CameraFx::CameraFx(const BaseEvent& ef, Environment& world)
    : action(RecordAs<CameraAction>(ef.action)), environment(world) {}

void CameraFx::Start() {
  switch (action->fx->ShowFxType()) {
    case FxType::Shake:
      return environment.ShakeCamera(*RecordAs<ShakeFx>(action->fx));
    case FxType::Fade: {
      const auto fade = RecordAs<FadeFx>(action->fx);
      return environment.FadeCamera(fade->duration, fade->color, fade->alphaCurve);
    }
    case FxType::SlowMotion: {
      const auto slowMotion = RecordAs<SlowMotionFx>(action->fx);
      return environment.PerformCameraSlowMotion(slowMotion->timeScale, slowMotion->duration);
    }
    // A new FxType ends up here until it gets a case of its own.
    default:
      throw Engine::Exception("Missing logic to handle camera fx of type " + action->fx->fxType);
  }
}

}  // namespace Skills
