/*
 * Works out once a frame where the camera stands, by handing a view from step to step. The
 * weighted middle of the targets is smoothed into followed, running cinematics may put their own
 * view in its place, the boundaries limit it, and a shake moves it last. followed goes on beneath
 * a cinematic, so the way back leads to where the targets are by then. Show alone writes to the
 * camera and the transform, and applies the boundaries once more because a shake can reach past
 * them.
 */
#include "engine/camera/camera_controller.h"

#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_cinematics.h"
#include "engine/camera/camera_shaker.h"
#include "engine/camera/smoothing.h"
#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"

namespace Engine {

void CameraController::Fields(FieldList& fields) {
  fields("offset", offset);
  fields("smoothness", smoothness);
  fields("headroom", headroom);
}

void CameraController::OnEnabled() {
  camera = Object().Require<Camera>();
  followed = glm::vec2(Object().transform.Position());
  view = shown = {followed};
}

void CameraController::LateUpdate() {
  const float seconds = Clock::Current().DeltaTime();
  // Has to come before Follow, which reads the place of each target's object without asking
  // whether it still exists.
  BlendTargets(seconds);
  Follow(seconds);

  CameraView wished{followed};
  if (auto* const cinematics = RunningPart<CameraCinematics>()) wished = cinematics->Direct(wished, seconds);
  // Kept without the shake, so that a cinematic that begins meanwhile sets out from the calm view.
  view = Bounded(wished);

  auto* const shaker = RunningPart<CameraShaker>();
  Show(shaker == nullptr ? view : shaker->Shaken(view, seconds));
}

template <class Part>
Part* CameraController::RunningPart() const {
  // Looked up on each call, so a part that was added or has stopped running since counts at once.
  Part* const part = Object().Find<Part>();
  return part != nullptr && part->IsRunning() ? part : nullptr;
}

// ---- targets ----

std::shared_ptr<CameraTarget> CameraController::AddTarget(SceneObject& targetObject,
                                                          const glm::vec2& influence, float blend,
                                                          const glm::vec2& targetOffset) {
  const auto target = std::make_shared<CameraTarget>(CameraTarget{targetObject, influence, targetOffset});
  // Its presence starts at 0. Even with a blend of 0 it gains its weight only in the next late
  // update.
  targets.push_back({target, blend});
  return target;
}

void CameraController::RemoveTarget(const std::shared_ptr<CameraTarget>& target, float blend) {
  for (Followed& candidate : targets) {
    if (candidate.target != target) continue;
    // Only marked here; BlendTargets erases it once its presence is used up. A target that was
    // half blended in is gone after half of the new blend.
    candidate.isLeaving = true;
    candidate.blend = blend;
  }
}

std::shared_ptr<CameraTarget> CameraController::FirstTarget() const {
  const auto counts = [](const Followed& one) { return !one.isLeaving && one.target->object; };
  const auto first = std::find_if(targets.begin(), targets.end(), counts);
  return first == targets.end() ? nullptr : first->target;
}

void CameraController::BlendTargets(float seconds) {
  for (Followed& one : targets) {
    // With a blend of 0.5 s and a frame of 0.02 s the presence changes by 0.04, so the whole blend
    // takes 25 frames.
    const float change = one.blend > 0 ? seconds / one.blend : 1;
    one.presence = std::clamp(one.presence + (one.isLeaving ? -change : change), 0.0f, 1.0f);
  }
  // The clamp ends at exactly 0, so the comparison is reliable. One without an object has no place
  // to blend from and goes at once.
  std::erase_if(targets, [](const Followed& one) {
    return !one.target->object || (one.isLeaving && one.presence == 0);
  });
}

// An axis on which no target has influence stays where it is.
void CameraController::Follow(float seconds) {
  glm::vec2 sum{0, 0};
  glm::vec2 weights{0, 0};
  for (const Followed& one : targets) {
    // A negative influence counts as 0, so weights can't cancel out. Targets at x = 0 and 10 with
    // influences 1 and 3 give 30 / 4 = 7.5.
    const glm::vec2 weight = glm::max(one.target->influence, 0.0f) * one.presence;
    sum += weight * (glm::vec2(one.target->object->transform.Position()) + one.target->offset);
    weights += weight;
  }
  const glm::vec2 leeway{0, headroom};
  for (int axis = 0; axis < 2; ++axis) {
    if (weights[axis] <= 0) continue;
    const float wished = sum[axis] / weights[axis] + offset[axis];
    // Goes to the nearest point of the leeway. With a headroom of 2 and followed at 5, a wish of 6
    // moves nothing, 8 moves it up to 6, and 4 moves it down to 4.
    const float way = std::clamp(followed[axis], wished - leeway[axis], wished) - followed[axis];
    followed[axis] += way * (isCut ? 1 : SmoothFraction(smoothness[axis], seconds));
  }
  // Spent after one late update, even if no target had any influence in it.
  isCut = false;
  // Else it would have to come back from beyond a boundary before it moved again.
  followed = Bounded({followed}).middle;
}

// ---- the picture ----

CameraView CameraController::Bounded(CameraView wished) const {
  const auto* const boundaries = RunningPart<CameraBoundaries>();
  if (boundaries == nullptr) return wished;
  const float left = boundaries->Left();
  const float right = boundaries->Right();
  // No room at all: the middle is centred and the zoom left alone, which also keeps the division
  // below from a width of 0.
  if (left >= right) {
    wished.middle.x = (left + right) / 2;
    return wished;
  }
  // Where there is less room than the picture is wide, it comes closer.
  float half = HalfWidth(wished.turn);
  // Between 0 and 10 a half width of 8 needs a zoom of 1.6; the half width is then 5 and the
  // middle can only be 5.
  wished.zoom = std::max(wished.zoom, 2 * half / (right - left));
  half /= wished.zoom;
  // Not std::clamp, whose limits must not cross: in the tightest fit rounding can put the lower
  // one just above the upper.
  wished.middle.x = std::max(left + half, std::min(wished.middle.x, right - half));
  return wished;
}

// How far the unzoomed picture reaches to each side on the plane of the game. A turned camera sees a slanted
// piece of it, whose corners lie where their lines of sight meet the plane.
float CameraController::HalfWidth(const glm::quat& turn) const {
  const glm::vec2 extent = camera->Extent();
  const glm::vec3 forward = turn * FORWARD;
  const auto reach = [&](const glm::vec3& edge) { return std::abs(edge.x - edge.z * forward.x / forward.z); };
  // Adding both reaches gives the corner that lies furthest out. The extent spans the whole
  // picture, hence the half.
  return (reach(turn * RIGHT) * extent.x + reach(turn * UP) * extent.y) / 2;
}

void CameraController::Reframe() {
  if (IsRunning()) Show(shown);
}

void CameraController::Show(const CameraView& wished) {
  // Stored before it is bounded, so that Reframe can give back what narrower boundaries had cut
  // off.
  shown = wished;
  const CameraView bounded = Bounded(wished);
  camera->zoom = bounded.zoom;

  Transform& place = Object().transform;
  const float z = place.Position().z;
  const glm::vec3 forward = bounded.turn * FORWARD;
  // The object keeps its z and is set back along the line of sight, so that this line meets the
  // plane at the middle. With z = -10 and a forward of (0.6, 0, 0.8) it stands 7.5 to the left of
  // it.
  place.SetPosition({bounded.middle + glm::vec2(forward) * (z / forward.z), z});
  place.SetRotation(bounded.turn);
}

}  // namespace Engine
