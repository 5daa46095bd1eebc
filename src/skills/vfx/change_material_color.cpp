/*
 * Animates the flash color and the opacity of the materials that a character's model already has.
 * Start remembers their current values; Update runs two independent tracks, flash and fade, each
 * with its own start frame, duration and curve. Interrupt writes the remembered values back. A hit
 * flash uses the same properties, so it is stopped at the start and again with each step of the
 * flash track.
 */
#include "skills/vfx/change_material_color.h"

#include "engine/rendering/renderer.h"
#include "entity_world/entities/entity.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/binding/flashing_color_component.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/framework/character.h"

namespace Skills {

ChangeMaterialColor::ChangeMaterialColor(std::shared_ptr<const ChangeMaterialColorVfx> record,
                                         float secondsToLive, Character& owner)
    : config(std::move(record)), timeToLive(secondsToLive), caster(owner) {}

void ChangeMaterialColor::Start() {
  // Comes before the values are read, since they are what Interrupt later puts back.
  StopHitFlash();
  const Engine::SceneObject& model = caster->SceneObject();
  for (Engine::Renderer* const renderer : model.FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
    for (const auto& material : renderer->OwnMaterials()) {
      if (material == nullptr) continue;
      materials.push_back({material, material->GetColor(config->materialColorKey),
                           material->GetColor(config->flashColorKey),
                           material->GetNumber(config->flashAlphaKey)});
    }
  }
  // A track that begins at frame 0 gets its first value at once, so the old one isn't shown until
  // the first Update.
  if (config->flashAlphaStartFrame == 0) SetFlashAlpha(0);
  if (config->materialAlphaStartFrame == 0) SetMaterialAlpha(0);
}

void ChangeMaterialColor::Update(float dt) {
  elapsed += dt;
  const FrameAndSecondsConverter& frames = FrameAndSecondsConverter::_30Fps;
  const float flashStart = frames.FramesToSeconds(config->flashAlphaStartFrame);
  // At 30 frames a second, start frame 15 is 0.5 seconds. With a duration of 2, an elapsed time of
  // 1.5 gives part 0.5. Part isn't capped, so past the duration it exceeds 1 and the curve decides
  // the value.
  if (elapsed >= flashStart) Flash((elapsed - flashStart) / config->flashAlphaDuration);
  const float fadeStart = frames.FramesToSeconds(config->materialAlphaStartFrame);
  if (elapsed >= fadeStart) SetMaterialAlpha((elapsed - fadeStart) / config->materialAlphaDuration);
}

void ChangeMaterialColor::Interrupt() {
  // After the regular end nothing is put back, and the materials keep the values last written.
  if (IsFinish()) return;
  isInterrupted = true;
  for (const auto& [material, originalColor, originalFlashColor, originalFlashAlpha] : materials) {
    material->SetColor(config->materialColorKey, originalColor);
    material->SetColor(config->flashColorKey, originalFlashColor);
    material->SetNumber(config->flashAlphaKey, originalFlashAlpha);
  }
}

// It writes to the same properties.
void ChangeMaterialColor::StopHitFlash() const {
  // The caster may be gone by now, and its entity need not have the component; both cases are
  // passed over.
  auto* const flashing = caster ? caster->Entity().GetComponent<FlashingColorComponent>() : nullptr;
  if (flashing != nullptr) flashing->StopFlashing();
}

void ChangeMaterialColor::Flash(float part) {
  // Repeated each time, because a new hit may have started a flash since the last step.
  StopHitFlash();
  for (const Changed& changed : materials) {
    changed.material->SetColor(config->flashColorKey, config->flashColor);
  }
  SetFlashAlpha(part);
}

void ChangeMaterialColor::SetFlashAlpha(float part) {
  const float alpha = config->flashAlphaCurve.Evaluate(part);
  for (const Changed& changed : materials) changed.material->SetNumber(config->flashAlphaKey, alpha);
}

void ChangeMaterialColor::SetMaterialAlpha(float part) {
  if (config->materialAlphaCurve.keys.empty()) return;  // it only flashes
  const float alpha = config->materialAlphaCurve.Evaluate(part);
  for (const Changed& changed : materials) {
    // Reads the current color so that only its alpha changes and the rest is kept.
    Engine::Color color = changed.material->GetColor(config->materialColorKey);
    color.a = alpha;
    changed.material->SetColor(config->materialColorKey, color);
  }
}

}  // namespace Skills
