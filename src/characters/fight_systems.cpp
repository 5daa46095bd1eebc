/*
 * Creates the systems of a fight and registers them with the world, each with a loop and a number
 * for its place in that loop. The damage system is built first of all with the projectile and
 * collector systems in hand, and it is returned so that the caller can wait for it and listen to
 * its events.
 */
#include "characters/fight_systems.h"

#include "ai/ai_component.h"
#include "character_control/animation/animation_component.h"
#include "character_control/hero_state_machine_component.h"
#include "entity_world/movement/movement_system.h"
#include "entity_world/promise_world.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "modifiers/damage/collector_system.h"
#include "modifiers/damage/damage_system.h"
#include "projectiles/projectile_system.h"
#include "skills/binding/skill_systems.h"

using JsonConfig::Model::HeroAndMonsterConfig;

std::shared_ptr<DamageSystem> AddFightSystems(PromiseWorld& world, Skills::Environment& environment,
                                              const std::shared_ptr<ConfigManager>& configs,
                                              std::int64_t uidOfCharacterToControl) {
  // These same two instances must be registered below; otherwise the damage system would work with
  // systems that the world does not run.
  const auto projectileSystem = std::make_shared<ProjectileSystem>();
  const auto collectorSystem = std::make_shared<CollectorSystem>();
  // The config entry points at one config but shares ownership of the whole manager, which
  // therefore lives as long as the pointer is held.
  const auto damageSystem = std::make_shared<DamageSystem>(DamageSystem::Dependencies{
      .promiseWorld = world,
      .environment = environment,
      .projectileSystem = projectileSystem,
      .collectorSystem = collectorSystem,
      .heroAndMonsterConfig = {configs, &configs->GetConfig<HeroAndMonsterConfig>()},
      .uidOfCharacterToControl = uidOfCharacterToControl});
  damageSystem->Prepare();

  SystemManager& systems = world.EntityWorld().SystemManager();
  using enum GameLoopType;
  // Lower numbers run earlier: with movement at 8, collectors at 9 and damage at 10, hits are
  // judged by where everybody stands after this update's moves.
  systems.SetSystem(std::make_shared<AISystem::AISystem>(true), Update, 3);
  systems.SetSystem(std::make_shared<Skills::SkillSystem>(), Update, 4);
  systems.SetSystem(std::make_shared<HeroStateMachines::HeroStateMachineSystem>(), Update, 5);
  systems.SetSystem(std::make_shared<HeroStateMachines::AnimationSystem>(), Update, 6);
  systems.SetSystem(projectileSystem, Update, 7);
  systems.SetSystem(std::make_shared<MovementSystem_>(), Update, 8);
  systems.SetSystem(collectorSystem, Update, 9);
  systems.SetSystem(damageSystem, Update, 10);
  // LateUpdate counts from 1 again and follows Update, so the state machines at 5 have read the
  // buttons before the input system runs.
  systems.SetSystem(std::make_shared<HeroStateMachines::InputSystem>(), LateUpdate, 1);
  systems.SetSystem(std::make_shared<Skills::SkillLateUpdateSystem>(), LateUpdate, 2);
  return damageSystem;
}
