/*
 * Leads developers from a hub to the other scenes by button. The splash scene and the dungeon
 * selector have buttons of their own, and Return is a shortcut to the selector.
 */
#include "app_shell/developers/hub_scene_logic.h"

#include "engine/input/input.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "foundation/loading/promise_scene_manager.h"

namespace Gameplay {
namespace {

void GoTo(const std::string& scene) { Engine::SceneManager::Current().Load(scene); }

}  // namespace

void HubSceneLogic::GoToDungeonSelector() { GoTo(PromiseSceneManager::DUNGEON_SELECTOR); }

void HubSceneLogic::Fields(Engine::FieldList& fields) {
  fields.Part("splash", splash);
  fields.Part("dungeon", dungeon);
  fields("others", others);
}

void HubSceneLogic::OnCreated() {
  splash->click.Subscribe([] { GoTo(PromiseSceneManager::SPLASH_SCENE); });
  dungeon->click.Subscribe(GoToDungeonSelector);
  for (const auto& other : others) {
    // A button whose object is called "Arena" loads the scene "Arena". The name is copied here, so
    // renaming the object later doesn't change the target.
    other->click.Subscribe([scene = other->Object().name] { GoTo(scene); });
  }
}

void HubSceneLogic::Update() {
  if (Engine::Input::Current().WasPressed(Engine::Key::Return)) GoToDungeonSelector();
}

}  // namespace Gameplay
