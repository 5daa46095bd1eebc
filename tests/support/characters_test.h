/*
 * Gives tests a fight between shipped characters and the means to steer them. Tests add
 * characters, reach their buttons, state or fighter through static helpers that look up the
 * components of an entity, and run frames to see what comes of it. The class is also the Spawner
 * of its own characters, so those they summon join the same world.
 */
#pragma once

#include "character_control/hero_state_machine_component.h"
#include "characters/character_templates.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/config/config_manager.h"
#include "modifiers/damage/damage_system.h"
#include "skills/binding/default_environment.h"
#include "skills/binding/skill_component.h"
#include "skills/spawner.h"
#include "support/fight_test.h"
#include "support/kill.h"

// A fight between the characters of the shipped game, complete and controlled by their buttons.
class CharactersTest : public FightTest, public Spawner {
 protected:
  CharactersTest();

  // Comes back when the character has joined the fight.
  Entity& Add(const CharacterId& id, const glm::vec2& position, const std::string& group = "B",
              int level = 1);
  // The same id that the constructor names as the character to control; the two have to change
  // together.
  Entity& AddHero(const glm::vec2& position = {0, 0}) { return Add(CharacterId(1, 1), position, "A"); }
  Entity& AddReadyHero();  // one who has arrived and can be steered
  // Does nothing but what it is told.
  Entity& AddMindless(int group, const glm::vec2& position);
  void Remove(auto&... characters) {
    (characters.Delete(), ...);
    // All of them are deleted before a frame runs, so they leave together. Their references must
    // not be used afterwards.
    RunFrames(2);
  }
  std::shared_ptr<TemplateArgs> ArgsFor(const CharacterId& id, const glm::vec2& position = {0, 0},
                                        const std::string& group = "B", int level = 1);

  static HeroStateMachines::DefaultUserInput& ButtonsOf(const Entity& character) {
    return character.Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
  }
  static std::string_view StateOf(const Entity& character);
  static Skills::Character& FighterOf(const Entity& character) {
    return character.Require<Skills::SkillComponent>().Character();
  }
  static bool IsInControl(const Entity& hero) {
    return !Skills::CharacterStateMethods::IsInputBlocked(FighterOf(hero).State());
  }
  static void Cast(const Entity& caster, const std::string& skill);

  // Protected here, but characters reach it through the Spawner interface.
  Engine::Promise<Entity*> SpawnEntity(const CharacterId& id, int level, float spawnX, float spawnY,
                                       SpawnSource, Direction facingDirection,
                                       const std::vector<int>& spawnSkillLevelPool,
                                       const std::string& entityGroup) override;

  std::shared_ptr<ConfigManager> configs = std::make_shared<ConfigManager>();
  // Empty until the constructor's body fills it. As a member of the derived class it is destroyed
  // before the world of FightTest from which it was built.
  std::optional<Skills::DefaultEnvironment> environment;
  std::shared_ptr<DamageSystem> damageSystem;
};
