/*
 * Puts the hero's model on its stage and passes taps and drags from the button to it. The button
 * outlives the models, so its handlers look up the current one each time.
 */
#include "meta_screens/hero_display/model_stage.h"

#include "engine/scene/field_list.h"
#include "foundation/dlog.h"
#include "game_data/equipment/weapon_visual.h"

void ModelStage::Fields(Engine::FieldList& fields) {
  fields.Part("modelContainer", modelContainer);
  fields.Part("btn_model", btn_model);
}

void ModelStage::OnCreated() {
  btn_model->click.Subscribe([this] {
    // The button works from the start, but there may be no model until Place has run.
    if (model) model->OnClick();
  });
  btn_model->drag.Subscribe([this](const glm::vec2& delta) {
    if (model) model->OnDrag(delta);
  });
}

void ModelStage::Place(const PrefabUtils::Prefab& prefab, const MainCharacterData& hero,
                       const ConfigManager& configs) {
  // The old model goes before the prefab is checked, so a missing prefab leaves the stage empty
  // and not with the wrong hero. It is removed at once, so the two never stand there together.
  if (model) Engine::DestroyImmediate(model->Object());
  if (prefab == nullptr) return DLog::LogError("The hero's model is missing");
  Engine::SceneObject& placed = PrefabUtils::InstantiatePrefab(*modelContainer, prefab);
  model = placed.Add<ModelPreview>();
  Utils::ReplaceEquipment(placed, hero, configs);
}
