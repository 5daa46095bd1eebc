/*
 * Swaps a gate's own look for effect objects placed at its position. Opening deactivates the gate
 * and leaves a second effect standing, which openPhase2 remembers; closing reactivates the gate at
 * once, hides its visible parts, and lets timers show them again and fade that lasting effect. The
 * timers test their references before use, because an object may be gone by the time they fire.
 */
#include "dungeon/model/gate_effects.h"

#include <algorithm>

#include "engine/animation/clip_player.h"
#include "engine/collision/collider.h"
#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/scene/field_list.h"
#include "engine/scene/template.h"
#include "engine/tasks/task_runner.h"
#include "engine/tasks/timers.h"
#include "foundation/scene/attachments.h"

void GateOpeningOrClosingDuration::Fields(Engine::FieldList& fields) {
  fields("duration", duration);
  fields("waitTimeToShowIdleGate", waitTimeToShowIdleGate);
}

namespace DungeonLogic {
namespace {

constexpr const char* OPEN = "Effect/Effect Common/gateEffect_Open";
constexpr const char* OPEN_PHASE_2 = "Effect/Effect Common/gateEffect_Open_Phase2";
constexpr const char* CLOSE = "Effect/Effect Common/gateEffect_Close";

using Object = Engine::Ref<Engine::SceneObject>;

Engine::SceneObject& Show(const char* path, const Engine::SceneObject& gate) {
  Engine::SceneObject& effect =
      Engine::Instantiate(Engine::Resources::Current().Require<Engine::Template>(path)->Root());
  effect.transform.SetPosition(gate.transform.Position());
  return effect;
}

void HideAfter(float seconds, const Object& effect) {
  Engine::Timers::Current().Start(seconds, [effect] {
    if (effect) effect->SetActive(false);
  });
}

// Only what is seen: the part with the box goes on blocking the way.
void ShowVisuals(const Engine::SceneObject& gate, bool isShown) {
  for (std::size_t i = 0; i < gate.ChildCount(); ++i) {
    Engine::SceneObject& part = gate.Child(i);
    if (part.Find<Engine::BoxCollider>() == nullptr) part.SetActive(isShown);
  }
}

// The hero looks back at it.
void Mirror(Engine::SceneObject& gate) {
  // Switched off first, so that it can't overwrite the mirrored rotation set below.
  if (auto* const turning = gate.Find<RotateToFaceCamera>()) turning->SwitchOn(false);
  glm::vec3 angles = Engine::DegreesFromRotation(gate.transform.Rotation());
  angles.y = -angles.y;
  gate.transform.SetRotation(Engine::RotationFromDegrees(angles));
  const glm::vec3 scale = gate.transform.LocalScale();
  // The x scale becomes -1 whatever it was before, while y and z are kept.
  gate.transform.SetLocalScale({-1, scale.y, scale.z});
}

// Moves the material's number in a straight line from its present value to target, one step a
// frame. From a start of 0, 0.25 of the 0.5 seconds gives -0.45.
Engine::Task Shrink(Engine::Ref<Engine::MeshRenderer> mesh) {
  constexpr const char* SCALE = "_Scale";
  constexpr float target = -0.9f;
  constexpr float fadeTime = 0.5f;

  const std::shared_ptr<Engine::Material> material = mesh->OwnMaterials().at(0);
  const float start = material->GetNumber(SCALE);
  float elapsed = 0;
  while (elapsed < fadeTime) {
    co_await Engine::NextFrame();
    elapsed += Engine::Clock::Current().DeltaTime();
    // The limit of 1 keeps a long last frame from overshooting: 0.6 seconds would otherwise give a
    // factor of 1.2.
    material->SetNumber(SCALE, glm::mix(start, target, std::min(elapsed / fadeTime, 1.0f)));
  }
}

void FadeOut(Engine::SceneObject& effect) {
  if (auto* const animation = effect.FindInChildren<Engine::ClipPlayer>()) Engine::Destroy(*animation);
  auto* const mesh = effect.FindInChildren<Engine::MeshRenderer>();
  if (mesh != nullptr) {
    effect.Add<Engine::TaskRunner>().Start(Shrink(mesh), Engine::Segment::LateUpdate);
  }
}

}  // namespace

void GateEffects::PlayFxOpen(Engine::SceneObject& gate) {
  gate.SetActive(false);
  Engine::SceneObject& open = Show(OPEN, gate);
  // Kept for PlayFxClose to fade; the first effect needs no reference here, since its own timer
  // hides it.
  openPhase2 = Show(OPEN_PHASE_2, gate);
  HideAfter(open.Require<GateOpeningOrClosingDuration>().duration, open);
}

void GateEffects::PlayFxClose(Engine::SceneObject& gate) {
  gate.SetActive(true);
  Mirror(gate);
  ShowVisuals(gate, false);
  Engine::SceneObject& close = Show(CLOSE, gate);
  const auto& times = close.Require<GateOpeningOrClosingDuration>();

  // The two waits run side by side from now: with 1 and 3 seconds, the gate's parts return after 1
  // and the closing effect goes after 3.
  Engine::Timers::Current().Start(times.waitTimeToShowIdleGate, [idle = Object(gate)] {
    if (!idle) return;
    ShowVisuals(*idle, true);
    if (auto* const clips = idle->Find<Engine::ClipPlayer>()) clips->Play("Grow");
  });
  HideAfter(times.duration, close);
  // The reference is copied, so a later opening that replaces openPhase2 doesn't change which
  // effect is faded here.
  Engine::Timers::Current().Start(times.duration, [lasting = openPhase2] {
    if (lasting) FadeOut(*lasting);
  });
}

}  // namespace DungeonLogic
