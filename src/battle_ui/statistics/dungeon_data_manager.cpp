/*
 * Adds up a run's damage, finds and combo, and turns them into the result that a win shows.
 * Prepare must come first, as hits before it aren't counted. Equipment arrives while the run goes
 * on; levels, first-time rewards and the like are set from outside before GetDungeonWinParameter
 * reads them.
 */
#include "battle_ui/statistics/dungeon_data_manager.h"

#include "battle_ui/screen/combo_counter_logic.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/while_alive.h"
#include "entity_world/promise_world.h"
#include "foundation/not_null_reference.h"
#include "foundation/text/integer_extension.h"
#include "game_data/profile/main_character_data.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/health_component.h"

DungeonDataManager::DungeonDataManager(const MainCharacterData& hero)
    : levelBefore(hero.GetLevel()), comboCounterLogic(std::make_shared<ComboCounterLogic>()) {}

void DungeonDataManager::Prepare(DamageSystem& damageSystem) {
  comboCounterLogic->Prepare(damageSystem);
  damageSystem.entityBeHitEventHandler.Subscribe(
      Engine::WhileAlive(this, [this](const EntityBeHitEventArgs& hit) {
        // The hero is looked up at each hit, so this may be subscribed before he exists.
        if (hit.target == (*Logic::instance)->EntityToControl()) damageTaken += hit.healthDrop;
      }));
}

float DungeonDataManager::GetDamageTaken() const {
  const Entity* const hero = (*Logic::instance)->EntityToControl();
  NotNullReference::Check(hero, "EntityToControl");
  // Healing isn't taken off, so this can exceed 1: 450 lost with a maximum of 300 gives 1.5. It
  // needs a hero, from whom the maximum is read.
  return damageTaken / static_cast<float>(hero->Require<HealthComponent>().MaxHealth());
}

int DungeonDataManager::GetDamageTakenRaw() const { return IntegerExtension::ToInt(damageTaken); }

int DungeonDataManager::ComboCount() const { return comboCounterLogic->HighestCombo(); }

DungeonWinParameter DungeonDataManager::GetDungeonWinParameter() const {
  DungeonWinParameter result;
  result.battleTime = DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds();
  result.starRules = {CompleteAllObjectiveStarRule(), ClearWithinTimeStarRule(result.battleTime),
                      DamageTakenStarRule(GetDamageTaken())};
  // A win after 100 seconds with 0.4 of the health lost keeps two of the three rules and gives 2
  // stars.
  result.star = static_cast<int>(std::count_if(result.starRules.begin(), result.starRules.end(),
                                               [](const auto& rule) { return rule.isComplete; }));
  result.soulCollected = CollectedBlood;
  result.levelBefore = levelBefore;
  // If SetLevelAfter wasn't called, levelAfter is 0 and the level before stands for both.
  result.levelAfter = std::max(levelBefore, levelAfter);  // at the highest level no experience is counted
  result.hpLost = GetDamageTakenRaw();
  result.rewards = MiscExtension::ToItemInfos(collectedEquipments);
  result.firstTimeRewards = firstTimeReward;
  return result;
}
