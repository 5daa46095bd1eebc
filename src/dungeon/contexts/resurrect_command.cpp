/*
 * Spends one resurrection charge to put the fallen hero back into the fight. Execute finds the
 * hero by the id the run keeps, checks the charges, and calls Resurrect only if at least one is
 * left. Resurrect gives back control first, then orders the resurrection skill, and lastly sets
 * the run's result and timer going again.
 */
#include "dungeon/contexts/resurrect_command.h"

#include "character_control/default_hero.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"
#include "game_data/stats/stats_component.h"

void ResurrectCommand::Inject(Engine::Injector& inject) {
  inject(callback);
  inject(run);
  inject(disableInputAndAiSignal);
}

void ResurrectCommand::Execute() {
  Entity* const hero = run->World().GetEntityByUniqueId(run->UidOfCharacterToControl());
  NotNullReference::Check(hero, "The hero");
  Stats* const charges =
      hero->Require<StatsComponent>().CharacterStats().FindStats(StatsType::ResurrectionCharge);
  if (charges == nullptr) {
    DLog::LogError("Cannot find Resurrectable stats");
  } else if (charges->BakedIntValue() > 0) {
    charges->AddModifier(StatsModifierOperator::Addition, -1);
    Resurrect(*hero);
  }
  // Reached with the stat missing, with no charge left and after a resurrection alike, so the
  // callback can't take its call as proof of success.
  callback();
}

void ResurrectCommand::Resurrect(Entity& hero) const {
  // False lifts the block on input and minds.
  disableInputAndAiSignal->Dispatch(false);
  const auto& control = hero.Require<HeroStateMachines::HeroStateMachineComponent>();
  control.UserInput().SetEnableInput(true);
  control.UserInput().OrderSkill(
      SkillId(run->CharacterIdOfCharacterToControl().GroupId(), SkillCategory::Resurrect, 1, 1));
  control.StateMachineHero().NotifyResurrection();

  run->Rules().ResetResult();
  DungeonTimerSystem::Of(run->World()).SetEnable(true);
}
