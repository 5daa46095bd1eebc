#include "app_shell/start_game.h"

#include "ai/tree_records.h"
#include "app_shell/developers/dungeon_selector.h"
#include "app_shell/developers/dungeon_selector_context.h"
#include "app_shell/developers/dungeon_selector_generate_equipment_popup.h"
#include "app_shell/developers/dungeon_selector_view.h"
#include "app_shell/developers/entity_dashboard.h"
#include "app_shell/developers/finish_move_script.h"
#include "app_shell/developers/hub_scene_logic.h"
#include "app_shell/developers/loading_logic.h"
#include "app_shell/developers/logic.h"
#include "app_shell/developers/screen_shot_capture.h"
#include "app_shell/dungeon/dungeon_context.h"
#include "app_shell/entry/entry_context.h"
#include "app_shell/loading/loading_scene_view.h"
#include "app_shell/main/main_background_view.h"
#include "app_shell/main/main_context.h"
#include "app_shell/main/main_scene_popup.h"
#include "app_shell/settings/add_resource_container.h"
#include "app_shell/settings/dev_tool_popup.h"
#include "app_shell/settings/gift_code_popup.h"
#include "app_shell/settings/setting_popup.h"
#include "app_shell/settings/setting_popup_item_view.h"
#include "app_shell/title/title_scene_context.h"
#include "app_shell/title/title_scene_view.h"
#include "battle_ui/scene_components.h"
#include "characters/scene_components.h"
#include "dungeon/scene_components.h"
#include "engine/scene/component_names.h"
#include "engine/scene/layers.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/scene_components.h"
#include "entity_world/templates/simple_pool_test.h"
#include "foundation/scene/application_handler.h"
#include "foundation/scene/camera_follower.h"
#include "foundation/scene/persistent_scene_object.h"
#include "foundation/scene/scene_components.h"
#include "interface/layout/screen_fitting.h"
#include "interface/popups/black_mask_popup.h"
#include "interface/popups/confirm_popup.h"
#include "interface/popups/tooltip_popup.h"
#include "interface/texts/hud_config.h"
#include "interface/texts/load_new_localization_manager.h"
#include "interface/texts/localized_label.h"
#include "interface/texts/text_style.h"
#include "interface/tuning/hack_tool.h"
#include "meta_screens/scene_components.h"
#include "modifiers/modifier_records.h"
#include "projectiles/scene_components.h"
#include "skills/casting/skill_class_names.h"
#include "skills/classes/parasites/parasite_slots.h"
#include "skills/config/config_records.h"
#include "skills/vfx/anchor.h"
#include "skills/vfx/particle_rotation.h"

void DefineGame() {
  Engine::Layers::Current().Define({"CreatureEntity", "SoftBlock", "HardBlock", "Gate", "ProjectileEntity",
                                    "UI_1", "UI_2", "Loading", "TempCast"});

  Engine::NameComponent<ApplicationHandler>();
  Engine::NameComponent<EntryContextView>();
  Engine::NameComponent<TitleSceneContextView>();
  Engine::NameComponent<TitleSceneView>();
  Engine::NameComponent<LoadingSceneView>();
  Engine::NameComponent<MainContextView>();
  Engine::NameComponent<MainBackgroundView>();
  Engine::NameComponent<MainScenePopup>();
  Engine::NameComponent<SettingPopup>();
  Engine::NameComponent<SettingPopupItemView>();
  Engine::NameComponent<GiftCodePopup>();
  Engine::NameComponent<DevToolPopup>();
  Engine::NameComponent<AddResourceContainer>();
  Engine::NameComponent<DungeonContextView>();
  Engine::NameComponent<DungeonSelectorContextView>();
  Engine::NameComponent<DungeonSelectorView>();
  Engine::NameComponent<DungeonSelectorCharacterEquipmentView>();
  Engine::NameComponent<DungeonSelectorGenerateEquipmentPopup>();
  Engine::NameComponent<Utils::EntityDashboard>();
  Engine::NameComponent<ScreenShotCapture>();
  Engine::NameComponent<FinishMoveScript>();
  Engine::NameComponent<Gameplay::HubSceneLogic>();
  Engine::NameComponent<Gameplay::DungeonSelector>();
  Engine::NameComponent<Gameplay::LoadingLogic>();
  Engine::NameComponent<Gameplay::Logic>();
  Engine::NameComponent<Gameplay::DeveloperDungeonContextView>();
  Engine::NameComponent<PersistentSceneObject>();
  Engine::NameComponent<SimplePoolTest>();
  Engine::NameComponent<CameraFollower>();
  Engine::NameComponent<RotateToFaceCamera>();
  Engine::NameComponent<RotationKeeper>();
  Engine::NameComponent<WorldPositionDisplay>();
  Engine::NameComponent<RotationDisplay>();
  Engine::NameComponent<SortingLayerHelper>();
  Engine::NameComponent<BackGroundAutoResize>();
  Engine::NameComponent<LoadNewLocalizationManager>();
  Engine::NameComponent<LocalizedLabel>();
  Engine::NameComponent<FontColor>();
  Engine::NameComponent<FontSize>();
  Engine::NameComponent<CustomPositionWithScreenSize>();
  Engine::NameComponent<CustomScaleWithScreen>();
  Engine::NameComponent<ConfirmPopup>();
  Engine::NameComponent<TooltipPopup>();
  Engine::NameComponent<BlackMaskPopup>();
  Engine::NameComponent<ParticleRotation>();
  Engine::NameComponent<Anchor>();
  Engine::NameComponent<ParasiteSlots>();
  NameEntitySceneComponents();
  NameCharacterSceneComponents();
  Skills::NameConfigRecords();
  Skills::NameSkillClasses();
  AISystem::NameTreeRecords();
  Modifiers::NameRecords();
  NameProjectileSceneComponents();
  NameDungeonSceneComponents();
  NameBattleSceneComponents();
  NameMetaSceneComponents();
  Engine::RecordTypes<Engine::DataAsset>::Add<HUDConfig>();
  Engine::RecordTypes<Engine::DataAsset>::Add<HackTool>();
}

void StartGame() {
  DefineGame();
  Engine::SceneManager::Current().Load("Entry");
}
