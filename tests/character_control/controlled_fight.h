#pragma once

#include "character_control/default_hero.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/config/config_manager.h"
#include "modifiers/damage/damage_system.h"
#include "skills/spawner.h"
#include "support/skirmish_test.h"

// The shipped hero on the map of a fight, with all that moves him, and monsters who know the same skills. Who
// plays them presses their buttons.
class ControlledFight : public SkirmishTest, private Spawner {
 protected:
  ControlledFight();

  // One fighter under control.
  struct Player {
    Entity& entity;
    HeroStateMachines::DefaultUserInput& input;
    HeroStateMachines::HeroStateMachine& machine;
    HeroStateMachines::DefaultHero& hero;
    Skills::Character& character;
    MovementComponent& movement;
    std::shared_ptr<std::vector<std::string>> states;  // since they were last asked for

    std::string State() const { return std::string(machine.GetCurrentStateName()); }
    std::vector<std::string> States() const { return std::exchange(*states, {}); }
  };
  // Stands when it comes back.
  Player Enter(TemplateName kind);

  // Lies on it as if another had hit it.
  void Stun(const Player& player, float seconds);

  // False when it took too long.
  bool RunUntil(const std::function<bool()>& condition);
  bool RunUntilIn(const Player& player, std::string_view state);

  const std::shared_ptr<ConfigManager> configs = std::make_shared<ConfigManager>();
  std::shared_ptr<DamageSystem> damageSystem;

 private:
  Engine::Promise<Entity*> SpawnEntity(const CharacterId&, int, float, float, SpawnSource, Direction,
                                       const std::vector<int>&, const std::string&) override;
};
