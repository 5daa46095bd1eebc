#pragma once

#include "engine/ui/controls/button.h"
#include "foundation/loading/prefab_utils.h"
#include "meta_screens/hero_display/model_preview.h"

class ConfigManager;
class MainCharacterData;

// Where a hero stands in a menu. A finger that is drawn over him turns him, a tap has him attack.
class ModelStage final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ModelStage";

  // With his weapon, in place of whoever stood there. Without a model, which is logged, nobody does.
  void Place(const PrefabUtils::Prefab& prefab, const MainCharacterData& hero, const ConfigManager& configs);

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  Engine::Ref<Engine::SceneObject> modelContainer;
  Engine::Ref<Engine::Button> btn_model;
  Engine::Ref<ModelPreview> model;
};
