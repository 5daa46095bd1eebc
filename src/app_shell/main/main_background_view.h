#pragma once

#include <optional>

#include "app_shell/loading/scene_loader.h"
#include "engine/context/mediator.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/profile/main_character_data.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/scenes/ui_context.h"
#include "meta_screens/hero_display/model_stage.h"

// What stands behind the main menu and the equipment screen: a picture, and the hero with his weapon.
class MainBackgroundView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "MainBackgroundView";

  void Show(UIContext context);
  // Places the hero anew, as he is armed now. With that the main scene can be seen.
  void UpdateData();

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;

 private:
  void ShowSurroundings(UIContext context);
  void PlaceModel(const PrefabUtils::Prefab& prefab);

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<SceneLoader> sceneLoader;

  Engine::Ref<Engine::Sprite> Texture;
  Engine::Ref<ModelStage> stage;  // stands in one of the places
  Engine::Ref<Engine::SceneObject> placeInMenu;
  Engine::Ref<Engine::SceneObject> placeInInventory;
  std::optional<UIContext> curContext;  // the one whose surroundings are shown
};

class MainBackgroundMediator final : public Engine::Mediator<MainBackgroundView> {
 public:
  void Inject(Engine::Injector& inject) override;
  void OnRegister() override;

 private:
  std::shared_ptr<OnEquipEquipmentSignal> onEquipEquipmentSignal;
  std::shared_ptr<OnUnequipEquipmentSignal> onUnequipEquipmentSignal;
  std::shared_ptr<OnAutoEquipEquipmentSignal> onAutoEquipEquipmentSignal;
};

class ShowMainBackgroundViewCmd final : public AbsShowPopupCmd {
 public:
  ShowMainBackgroundViewCmd();

  void Inject(Engine::Injector& inject) override;
  void Execute() override { GetInstance<MainBackgroundView>().Show(uiContext); }

 private:
  UIContext uiContext{};
};
