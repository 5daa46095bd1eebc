/*
 * Swaps the materials of the renderers with a given name, animates the new ones, and puts the old
 * ones back. Start ends an earlier effect on the same name, remembers the materials and replaces
 * them; Update then writes values and colors by elapsed time. Finish, interruption and destruction
 * all end in Restore.
 */
#include "skills/vfx/change_material.h"

#include "engine/scene/scene_object.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/framework/character.h"

namespace Skills {

ChangeMaterial::ChangeMaterial(std::shared_ptr<const ChangeMaterialVfx> record, float secondsToLive,
                               Character& owner)
    : config(std::move(record)), timeToLive(secondsToLive), caster(owner) {}

void ChangeMaterial::Start() {
  // Must come before SharedMaterials is read. Otherwise the earlier effect's material would be
  // remembered as the original and would stay on the model.
  InterruptEarlierOne();
  const StoredMaterial material = config->ShowMaterial();
  const Engine::SceneObject& model = caster->SceneObject();
  for (Engine::Renderer* const renderer : model.FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
    if (renderer->Object().name != config->parent) continue;
    const Engine::Renderer::Materials original = renderer->SharedMaterials();
    affectedRenderers.push_back({renderer, original});
    // Fills each slot: a renderer with three materials gets the new one three times.
    renderer->SetMaterials(Engine::Renderer::Materials(original.size(), material));
    // Asked for after the swap, so that the animation writes to the new materials.
    const Engine::Renderer::Materials& own = renderer->OwnMaterials();
    materials.insert(materials.end(), own.begin(), own.end());
  }
  UpdateValues();
}

void ChangeMaterial::InterruptEarlierOne() {
  Engine::SceneObject& model = caster->SceneObject();
  auto* tracker = model.Find<ChangeMaterialTracker>();
  if (tracker == nullptr) tracker = &model.Add<ChangeMaterialTracker>();
  // A weak pointer, so the tracker doesn't keep ended effects alive. A name seen for the first
  // time gets an empty one, and lock then gives null.
  std::weak_ptr<ChangeMaterial>& ongoing = tracker->ongoingByParentName[config->parent];
  if (const auto earlier = ongoing.lock()) earlier->Interrupt();
  ongoing = weak_from_this();
}

void ChangeMaterial::Update(float dt) {
  elapsed += dt;
  UpdateValues();
  UpdateColors();
  if (IsFinish()) Restore();
}

void ChangeMaterial::Interrupt() {
  interrupted = true;
  Restore();
}

void ChangeMaterial::Restore() {
  for (const AffectedRenderer& affected : affectedRenderers) {
    if (affected.renderer) affected.renderer->SetMaterials(affected.originalMaterials);
  }
  // Makes a second Restore do nothing. Without it, destroying an ended effect would overwrite the
  // materials of its successor.
  affectedRenderers.clear();
}

void ChangeMaterial::UpdateValues() {
  for (const MaterialValueModifier& modifier : config->valueModifiers) {
    const float value = modifier.curve.Evaluate(elapsed / modifier.duration);
    for (const auto& material : materials) material->SetNumber(modifier.name, value);
  }
}

// Authored from 0 to 255. All channels run on red's clock.
void ChangeMaterial::UpdateColors() {
  for (const MaterialColorModifier& modifier : config->colorModifiers) {
    const float part = elapsed / modifier.durationR;
    // Brings a channel into the range from 0 to 1: 51 becomes 0.2.
    const auto channel = [part](const Engine::Curve& curve) { return curve.Evaluate(part) / 255; };
    const Engine::Color color{channel(modifier.curveR), channel(modifier.curveG), channel(modifier.curveB),
                              channel(modifier.curveA)};
    for (const auto& material : materials) material->SetColor(modifier.name, color);
  }
}

}  // namespace Skills
