/*
 * Starts the game: it first makes known all that scenes and data refer to by name, then loads the
 * first scene.
 */
#include "app_shell/start_game.h"

#include "ai/tree_records.h"
#include "app_shell/scene_components.h"
#include "battle_ui/scene_components.h"
#include "characters/scene_components.h"
#include "dungeon/scene_components.h"
#include "engine/scene/layers.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/scene_components.h"
#include "foundation/scene_components.h"
#include "interface/scene_components.h"
#include "meta_screens/scene_components.h"
#include "modifiers/modifier_records.h"
#include "projectiles/scene_components.h"
#include "skills/casting/skill_class_names.h"
#include "skills/config/config_records.h"
#include "skills/scene_components.h"

void DefineGame() {
  // Names the layers that the game's objects are sorted into. Code that looks up a layer by name
  // must use exactly these spellings.
  Engine::Layers::Current().Define({"CreatureEntity", "SoftBlock", "HardBlock", "Gate", "ProjectileEntity",
                                    "UI_1", "UI_2", "Loading", "TempCast"});

  NameFoundationSceneComponents();
  NameEntitySceneComponents();
  NameInterfaceSceneComponents();
  NameSkillSceneComponents();
  NameProjectileSceneComponents();
  NameCharacterSceneComponents();
  NameDungeonSceneComponents();
  NameBattleSceneComponents();
  NameMetaSceneComponents();
  NameAppSceneComponents();

  // From here on it is no longer about components, but about records and classes for skills,
  // modifiers and AI trees.
  Skills::NameConfigRecords();
  Skills::NameSkillClasses();
  Modifiers::NameRecords();
  AISystem::NameTreeRecords();
}

void StartGame() {
  DefineGame();
  // Must come after DefineGame, since loading a scene needs the names of its components.
  Engine::SceneManager::Current().Load("Entry");
}
