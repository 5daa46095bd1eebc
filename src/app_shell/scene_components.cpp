/*
 * Registers the components of the app shell with the engine, one call for each type. DefineGame
 * calls this before the first scene is loaded, so that the names are known by the time a scene or
 * prefab asks for them. Commands, mediators and the logics of the settings rows aren't listed, as
 * binders or plain code create them.
 */
#include "app_shell/scene_components.h"

#include "app_shell/developers/entity_dashboard.h"
#include "app_shell/developers/finish_move_script.h"
#include "app_shell/developers/hub_scene_logic.h"
#include "app_shell/developers/loading_logic.h"
#include "app_shell/developers/logic.h"
#include "app_shell/developers/screen_shot_capture.h"
#include "app_shell/developers/selector/dungeon_selector.h"
#include "app_shell/developers/selector/dungeon_selector_context.h"
#include "app_shell/developers/selector/dungeon_selector_generate_equipment_popup.h"
#include "app_shell/developers/selector/dungeon_selector_view.h"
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
#include "engine/scene/component_names.h"

// A new component of the app shell that scenes or prefabs are to contain needs its own line here.
// The lines are sorted by the full name, namespace included, which makes a missing or doubled one
// easy to spot.
void NameAppSceneComponents() {
  // Not a popup of its own, but a part of DevToolPopup.
  Engine::NameComponent<AddResourceContainer>();
  Engine::NameComponent<DevToolPopup>();
  Engine::NameComponent<DungeonContextView>();
  Engine::NameComponent<DungeonSelectorCharacterEquipmentView>();
  Engine::NameComponent<DungeonSelectorContextView>();
  Engine::NameComponent<DungeonSelectorGenerateEquipmentPopup>();
  Engine::NameComponent<DungeonSelectorView>();
  Engine::NameComponent<EntryContextView>();
  Engine::NameComponent<FinishMoveScript>();
  // The namespace counts in the sorting, so these five stand between FinishMoveScript and
  // GiftCodePopup.
  Engine::NameComponent<Gameplay::DeveloperDungeonContextView>();
  Engine::NameComponent<Gameplay::DungeonSelector>();
  Engine::NameComponent<Gameplay::HubSceneLogic>();
  Engine::NameComponent<Gameplay::LoadingLogic>();
  Engine::NameComponent<Gameplay::Logic>();
  Engine::NameComponent<GiftCodePopup>();
  Engine::NameComponent<LoadingSceneView>();
  Engine::NameComponent<MainBackgroundView>();
  Engine::NameComponent<MainContextView>();
  Engine::NameComponent<MainScenePopup>();
  Engine::NameComponent<ScreenShotCapture>();
  Engine::NameComponent<SettingPopup>();
  // SettingPopup requires this component on every row that it makes from the prefab.
  Engine::NameComponent<SettingPopupItemView>();
  Engine::NameComponent<TitleSceneContextView>();
  Engine::NameComponent<TitleSceneView>();
  Engine::NameComponent<Utils::EntityDashboard>();
}
