/*
 * Draws a lightning between two fixed points by moving its two end objects along the line. Each
 * end has its own time window: the far end travels first, the near end follows in the last part of
 * the duration. Update destroys the object once the time is up, and the end of the skill does so
 * earlier if need be.
 */
#include "skills/elements/teleport/chaining.h"

#include "skills/environment.h"

namespace Skills {
namespace {

// How far something has come that began some time ago. What takes no time is done as soon as it begins.
float PartOf(float sinceBeginning, float duration) {
  if (sinceBeginning < 0) return 0;
  return sinceBeginning < duration ? sinceBeginning / duration : 1;
}

void PutEnd(const Engine::SceneObject& lightning, std::string_view name, const glm::vec3& position) {
  Engine::SceneObject* const end = lightning.FindChild(name);
  if (end != nullptr) end->transform.SetPosition(position);
}

}  // namespace

Chaining::Chaining(std::shared_ptr<const Engine::Template> original, const Times& seconds, Environment& world,
                   const glm::vec2& from, const glm::vec2& to)
    : lightning(std::move(original)), times(seconds), environment(world), start(from, 0), end(to, 0) {}

void Chaining::Start() {
  lightningVfx = environment.InstantiateSceneObject(*lightning);
  // Both ends are placed at once, so that the object doesn't wait for the first update where the
  // template put it.
  Stretch();
}

void Chaining::Update(float dt) {
  elapsed += dt;
  if (IsFinished()) return Destroy();
  Stretch();
}

void Chaining::Stretch() {
  if (!lightningVfx) return;
  // Negative until the shrinking begins. With a duration of 1 and a colapseDuration of 0.4 it
  // begins at 0.6, and at 0.8 the near end is halfway.
  const float sinceColapse = elapsed - (times.duration - times.colapseDuration);
  PutEnd(*lightningVfx, "LightningStart", glm::mix(start, end, PartOf(sinceColapse, times.colapseDuration)));
  PutEnd(*lightningVfx, "LightningEnd", glm::mix(start, end, PartOf(elapsed, times.expandDuration)));
}

void Chaining::Destroy() {
  if (lightningVfx) Engine::Destroy(*lightningVfx);
  // Clearing the reference lets OnSkillEnd call this again after the time has run out.
  lightningVfx = nullptr;
}

}  // namespace Skills
