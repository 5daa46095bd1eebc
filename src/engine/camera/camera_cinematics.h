#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/camera/camera_controller.h"
#include "engine/core/event.h"

namespace Engine {

enum class CameraEase { EaseInOut, EaseOut, EaseIn };

// A stop on the camera's way.
struct CinematicTarget {
  Ref<SceneObject> object;  // may be inactive, and may move
  float easeInDuration = 1;
  float holdDuration = 1;
  float zoom = 1;
  CameraEase easeType = CameraEase::EaseInOut;

  Event<> reached{};
  // Also when it is cut short: because the cinematic starts anew, or because the object is gone.
  Event<> left{};
};

// Takes the camera beside it from target to target and back to those that it follows, on scaled time. A
// failure in a handler is reported, and the camera goes on.
class CameraCinematics final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.CameraCinematics";

  float endDuration = 1;  // of the way back
  CameraEase endEaseType = CameraEase::EaseInOut;

  // May be replaced whole, also from within a handler.
  Event<> started;
  Event<> finished;  // the camera is back

  // The list stays when it has been played. What is appended while the cinematic plays belongs to it, even on
  // the way back.
  std::shared_ptr<CinematicTarget> Append(CinematicTarget target);
  void RemoveAll();

  void Play();  // from the first target, also while it plays
  void Stop();  // cuts back at once and raises nothing
  bool IsPlaying() const { return phase != Phase::Idle; }

  // For the controller: goes on by some time and gives the view in place of the one that follows the targets.
  CameraView Direct(const CameraView& following, float seconds);

 private:
  enum class Phase { Idle, Approaching, Holding, Returning };

  void Advance();
  void Reach();
  void Leave();
  void Finish();
  void GoOn();
  CameraView ViewOfTarget();
  void Tell(const Event<>& event) const;

  std::vector<std::shared_ptr<CinematicTarget>> targets;
  std::size_t next = 0;

  Phase phase = Phase::Idle;
  float elapsed = 0;  // in this phase
  std::shared_ptr<CinematicTarget> current;
  CameraView origin;       // where the way began
  CameraView destination;  // the current target's, as last seen
};

}  // namespace Engine
