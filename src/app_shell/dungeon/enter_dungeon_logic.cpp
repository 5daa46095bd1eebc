/*
 * Takes a hero into a node by leaving the node, the hero and the place he came from in shared
 * bindings and then loading the dungeon scene. StartDungeonContextCommand picks node and hero up
 * on the other side. If the scene has no EntryContext object, a spawn config is loaded and the
 * scene is opened directly.
 */
#include "app_shell/dungeon/enter_dungeon_logic.h"

#include "app_shell/loading/scene_loader.h"
#include "app_shell/loading/scene_name.h"
#include "dungeon/run/dungeon_prefab_config_loader.h"
#include "engine/context/injection_binder.h"
#include "engine/scene/scene_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "interface/scenes/entry_context_injection_name.h"

namespace EnterDungeonLogic {
namespace {

bool IsApplicationStarted() { return Engine::SceneManager::Current().FindObject("EntryContext") != nullptr; }

// For developers who start a scene on its own.
void EnterWithoutApplication() {
  // The scene is loaded only when the spawn config has arrived, not alongside it.
  DungeonPrefabConfigLoader::LoadSpawnConfig(4, "spawner.map4_1").Then([](const auto&) {
    Engine::SceneManager::Current().Load(std::string(EnumName(SceneName::Dungeon)));
  });
}

}  // namespace

void Enter(const DungeonId& dungeonId, const std::shared_ptr<MainCharacterData>& hero,
           EnterDungeonFrom from) {
  // Comes before the choice between the two ways in, so the try is counted in both.
  hero->WorldMapData().AddTryCount(dungeonId);
  if (!IsApplicationStarted()) return EnterWithoutApplication();

  auto& binder = Engine::InjectionBinder::CrossContext();
  binder.Bind(dungeonId);
  // StartDungeonContextCommand injects the hero under this same name. It keeps him apart from the
  // unnamed binding, which stands for the player's own hero.
  binder.Bind(hero, EntryContextInjectionName::MainCharacterDataEnterDungeon);
  // Developers come without a profile.
  if (binder.Find<MainCharacterData>() == nullptr) binder.Bind(hero);
  binder.Get<GlobalData>()->SetEnterDungeonFrom(from);
  // Comes last, since the new scene reads what was bound above.
  binder.Get<SceneLoader>()->LoadScene({std::string(EnumName(SceneName::Dungeon))});
}

void EnterNext(const DungeonId& last, const std::shared_ptr<MainCharacterData>& hero) {
  Enter(MiscExtension::Following(last), hero,
        Engine::InjectionBinder::CrossContext().Get<GlobalData>()->GetEnterDungeonFrom());
}

}  // namespace EnterDungeonLogic
