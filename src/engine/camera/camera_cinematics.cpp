/*
 * Carries the view along a list of targets and then back to the one that follows the players of
 * the scene, as a machine of four phases. Direct adds the frame's time, has Advance take one step
 * at most, and then works out the view for the phase that results. Handlers run inside Advance and
 * may call back into the class, so the phase, the time and the current target are settled before
 * an event is told.
 */
#include "engine/camera/camera_cinematics.h"

#include "engine/core/console.h"

namespace Engine {
namespace {

float Eased(CameraEase type, float part) {
  switch (type) {
    case CameraEase::EaseIn:
      return part * part;
    case CameraEase::EaseOut:
      return part * (2 - part);
    default:
      // Slow at both ends: a quarter of the time makes about 0.16 of the way, against 0.06 with
      // EaseIn and 0.44 with EaseOut.
      return part * part * (3 - 2 * part);
  }
}

CameraView Between(const CameraView& from, const CameraView& to, CameraEase type, float elapsed,
                   float duration) {
  // A duration of 0 takes the second branch, so nothing is divided by it.
  const float part = elapsed < duration ? Eased(type, elapsed / duration) : 1;
  return {glm::mix(from.middle, to.middle, part), glm::mix(from.zoom, to.zoom, part)};
}

}  // namespace

std::shared_ptr<CinematicTarget> CameraCinematics::Append(CinematicTarget target) {
  return targets.emplace_back(std::make_shared<CinematicTarget>(std::move(target)));
}

void CameraCinematics::RemoveAll() {
  targets.clear();
  // Has to go back with the list, or targets appended later would be passed over. The current
  // target is held by its own pointer and plays on.
  next = 0;
}

void CameraCinematics::Play() {
  // Kept because GoOn replaces it. It is null when idle and on the way back, and then no target is
  // told that it was left.
  const auto interrupted = current;
  next = 0;
  elapsed = 0;
  GoOn();
  if (interrupted != nullptr) Tell(interrupted->left);
  Tell(started);
}

void CameraCinematics::Stop() {
  phase = Phase::Idle;
  current = nullptr;
}

CameraView CameraCinematics::Direct(const CameraView& following, float seconds) {
  elapsed += seconds;
  Advance();
  switch (phase) {
    case Phase::Approaching:
      return Between(origin, ViewOfTarget(), current->easeType, elapsed, current->easeInDuration);
    case Phase::Holding:
      return ViewOfTarget();
    case Phase::Returning:
      return Between(origin, following, endEaseType, elapsed, endDuration);
    default:
      return following;
  }
}

// Each of these steps may run handlers that start, stop or change the cinematic, so it tells them last.
void CameraCinematics::Advance() {
  // Comes first, since the phases below would otherwise go on timing a target that is gone.
  if (current != nullptr && !current->object) {
    elapsed = 0;
    Leave();
  } else if (phase == Phase::Approaching && elapsed >= current->easeInDuration) {
    Reach();
  } else if (phase == Phase::Holding && elapsed >= current->holdDuration) {
    // The surplus counts for the next phase: a hold of 1 s that ends at 1.02 s starts the next way
    // at 0.02 s.
    elapsed -= current->holdDuration;
    Leave();
  } else if (phase == Phase::Returning && next < targets.size()) {
    elapsed = 0;
    GoOn();
  } else if (phase == Phase::Returning && elapsed >= endDuration) {
    Finish();
  }
}

void CameraCinematics::Reach() {
  elapsed -= current->easeInDuration;
  phase = Phase::Holding;
  // The copy keeps the target, and with it the event being raised, alive when a handler calls Stop
  // or Play.
  const auto reached = current;
  Tell(reached->reached);
}

void CameraCinematics::Leave() {
  const auto left = current;
  GoOn();
  Tell(left->left);
}

void CameraCinematics::Finish() {
  phase = Phase::Idle;
  Tell(finished);
}

void CameraCinematics::GoOn() {
  // The destination starts as the present view too, so a target whose object is gone before it was
  // ever seen keeps the camera where it is.
  origin = destination = Object().Require<CameraController>().View();
  const bool hasNext = next < targets.size();
  current = hasNext ? targets[next++] : nullptr;
  phase = hasNext ? Phase::Approaching : Phase::Returning;
}

// Within the boundaries already, so that the camera doesn't spend its way on what it can't show.
CameraView CameraCinematics::ViewOfTarget() {
  if (current->object) {
    const float zoom = current->zoom > 0 ? current->zoom : 1;
    destination = Object().Require<CameraController>().Bounded(
        {glm::vec2(current->object->transform.Position()), zoom});
  }
  return destination;
}

void CameraCinematics::Tell(const Event<>& event) const {
  const std::exception_ptr failure = event.RaiseToAll();
  if (failure != nullptr) Console::Current().ReportException(failure, &Object());
}

}  // namespace Engine
