/*
 * Supplies the hero for a dungeon scene that is opened directly. While the context maps its
 * bindings, it has the scene's Logic create a hero and binds him for the run; later Logic places
 * the controlled entity. Creation and placement both go through ShowConfig, so they follow the
 * same source.
 */
#include "app_shell/developers/logic.h"

#include "battle_ui/screen/debug_panel.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/user_data_utils.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "interface/scenes/global_data.h"

namespace Gameplay {

void Logic::Fields(Engine::FieldList& fields) {
  // The override hides the driver's own list of fields, so it has to be called for them.
  DungeonLogicDriver::Fields(fields);
  fields("heroStartPosition", heroStartPosition);
  fields("heroGroupId", heroGroupId);
}

LoadingLogic::CharacterConfig Logic::ShowConfig() const {
  const auto* const loading = Engine::SceneManager::Current().FindComponent<LoadingLogic>();
  // A LoadingLogic counts as a whole: its config replaces both fields of this component. Without
  // one the fields apply, at level 1.
  return loading == nullptr ? LoadingLogic::CreateConfig(heroStartPosition, 1, heroGroupId)
                            : loading->Config();
}

std::shared_ptr<MainCharacterData> Logic::CreateHero(const ConfigManager& configManager) const {
  const LoadingLogic::CharacterConfig config = ShowConfig();
  auto hero = UserDataUtils::CreateCharacter(config.characterToControl.GroupId(),
                                             config.characterToControl.SubId(), configManager);
  hero->SetLevel(static_cast<float>(config.level));
  return hero;
}

void Logic::ControlEntity(Entity& entity) {
  DungeonLogicDriver::ControlEntity(entity);
  // Forced after the driver has taken over the entity, so this position has the last word here.
  // Height and depth are 0.
  entity.Require<MovementComponent>().ForceSetPosition({ShowConfig().startPosition, 0, 0});
  DebugPanel::ShowOrHide();
}

void DeveloperDungeonContext::MapBindings() {
  // Comes first, so that the bindings below are added to those of an ordinary run.
  DungeonContext::MapBindings();
  // Rewards and records go to this hero too, and the popups lead back to the developers' scenes.
  const auto hero = Engine::SceneManager::Current().FindComponent<Logic>()->CreateHero(
      *injectionBinder.Get<ConfigManager>());
  // The same hero is bound plainly and by name. Two separate ones would split what the run gives
  // him from what is read under the other key.
  injectionBinder.Bind(hero);
  injectionBinder.Bind(hero, EntryContextInjectionName::MainCharacterDataEnterDungeon);
  // Map 4, node 1, whatever hero is configured.
  injectionBinder.Bind(DungeonId(4, 1, Difficulty::Normal));
  injectionBinder.Get<GlobalData>()->SetEnterDungeonFrom(EnterDungeonFrom::DungeonSelector);
}

}  // namespace Gameplay
