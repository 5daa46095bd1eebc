/*
 * Starts interludes as tasks that share one tag, so that EndAll can kill them together, and gives
 * them their tools: a switch for a UI camera, a spell of slow time, and stops for a camera's
 * cinematics. A caller fetches the cinematics with CinematicsOf, appends stops with AddStop, plays
 * them itself, and then watches the flags of the stop it got back.
 */
#include "battle_ui/interludes/interlude.h"

#include "engine/context/context.h"
#include "engine/core/clock.h"
#include "foundation/scene/camera_utils.h"
#include "interface/scenes/global_data.h"

namespace Interlude {
namespace {

constexpr const char* TAG = "Interlude";

}  // namespace

Engine::TaskHandle Start(Engine::Task interlude) {
  Engine::SceneObject& run =
      Engine::InjectionBinder::CrossContext().Get<GlobalData>()->GetLastestContext().Root();
  auto* runner = run.Find<Engine::TaskRunner>();
  if (runner == nullptr) runner = &run.Add<Engine::TaskRunner>();
  return runner->Start(std::move(interlude), Engine::Segment::Update, TAG);
}

void EndAll() { Engine::TaskScheduler::Current().KillTagged(TAG); }

void ShowBattleScreen(bool shown) {
  auto* const camera =
      CameraUtils::GetCamera(CameraGroup::UI_1).FindInChildren<Engine::Camera>(Engine::Search::All);
  // Where no such camera is found, the call changes nothing.
  if (camera != nullptr) camera->SwitchOn(shown);
}

Engine::Task SlowMotion(float timeScale, float duration, float delayAfterwards) {
  Engine::Clock::Hold pace = Engine::Clock::Current().ChangePace(timeScale);
  co_await Engine::Seconds(duration);
  // The hold is let go before the second wait, so delayAfterwards passes at the pace from before.
  pace.reset();
  co_await Engine::Seconds(delayAfterwards);
}

std::shared_ptr<const CameraStop> AddStop(Engine::CameraCinematics& cinematics, const glm::vec3& place,
                                          const CameraWay& way) {
  Engine::SceneObject& object = Engine::NewObject("zoomTarget");
  object.transform.SetPosition(place);
  // Both handlers and the caller share this one object: the handlers set its flags, and the
  // caller, who gets it as const, reads them.
  const auto stop = std::make_shared<CameraStop>(CameraStop{.place = object});
  const auto target = cinematics.Append({.object = object,
                                         .easeInDuration = way.easeInDuration,
                                         .holdDuration = way.holdDuration,
                                         .zoom = way.zoom});
  target->reached.Subscribe([stop] { stop->isReached = true; });
  target->left.Subscribe([stop] { stop->isLeft = true; });
  return stop;
}

Engine::CameraCinematics& CinematicsOf(Engine::SceneObject& camera) {
  auto* const cinematics = camera.Find<Engine::CameraCinematics>();
  return cinematics != nullptr ? *cinematics : camera.Add<Engine::CameraCinematics>();
}

}  // namespace Interlude
