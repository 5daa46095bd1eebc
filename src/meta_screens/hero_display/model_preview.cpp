/*
 * Plays a menu model's clips: a standing clip by default, and the next clip of a fixed cycle on
 * each tap. Update checks every few seconds that the model has gone back to standing. A model
 * without a clip player ignores taps and drags.
 */
#include "meta_screens/hero_display/model_preview.h"

#include <array>

#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"
#include "foundation/math/random.h"

namespace {

constexpr float FADE_TIME = 0.3f;
constexpr std::array<std::string_view, 5> CLIPS{"Idle_Relax", "Attack1", "Attack2", "Attack3", "Attack4"};

}  // namespace

void ModelPreview::OnCreated() {
  animation = Object().FindInChildren<Engine::ClipPlayer>();
  if (!animation) return;
  // Models without the relaxed clip stand with "Idle" instead.
  standing = animation->Find(CLIPS.front()) != nullptr ? CLIPS.front() : "Idle";
  animation->Play(standing);
}

void ModelPreview::Update() {
  delayAutoPlay -= Engine::Clock::Current().DeltaTime();
  if (delayAutoPlay >= 0 || !animation) return;
  delayAutoPlay = static_cast<float>(Utils::RandomRange(5, 8));
  if (!animation->IsPlaying(standing)) animation->Queue(standing, FADE_TIME);
}

void ModelPreview::OnDrag(const glm::vec2& delta) {
  if (!animation) return;
  Engine::Transform& place = Object().transform;
  // Multiplying from the left turns the model about the upright axis of its parent, however it is
  // already turned. Only sideways movement counts, at one degree per unit: a delta.x of 30 turns
  // it by 30 degrees.
  place.SetRotation(glm::angleAxis(glm::radians(delta.x), -Engine::UP) * place.Rotation());
}

void ModelPreview::OnClick() {
  if (!animation || IsAttacking()) return;
  // From 0 the taps give 1, 2, 3, 4 and then 0 again, which is the relaxed clip. The count moves
  // on even if the model lacks the clip, so a missing one costs a tap but doesn't block the cycle.
  count = (count + 1) % CLIPS.size();
  const std::string_view clip = CLIPS[count];
  if (animation->Find(clip) == nullptr) return;
  animation->CrossFade(clip, FADE_TIME);
  if (clip != standing && Utils::RandomRange(0, 2) == 0) animation->Queue(standing, FADE_TIME);
}

bool ModelPreview::IsAttacking() const {
  const auto& states = animation->States();
  return std::any_of(states.begin(), states.end(), [this](const auto& state) {
    return state->IsPlaying() && state->ClipName() != standing;
  });
}
