/*
 * Rolls once, before the fight, whether a run brings equipment, and if so draws the numbers of the
 * kills that will bring it. From then on each death that counts moves a counter forward, and when
 * the counter reaches the next planned number, an item is generated and handed out through
 * dropEvent. Prepare has to come first, since it both makes the plan and subscribes to the deaths.
 */
#include "dungeon/rewards/equipment_drop_system.h"

#include <algorithm>
#include <functional>
#include <numeric>

#include "characters/cache_template_args_component.h"
#include "dungeon/rewards/counted_deaths.h"
#include "engine/core/while_alive.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "entity_world/templates/template_args.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "modifiers/damage/damage_system.h"
#include "skills/spawner.h"

EquipmentDropSystem::EquipmentDropSystem(const Node& dungeonNode,
                                         std::shared_ptr<const ConfigManager> configs)
    : node(dungeonNode), configManager(std::move(configs)) {}

void EquipmentDropSystem::Prepare(int monsterCount, DamageSystem& damageSystem) {
  // A failed roll ends it here: nothing is planned and no death is listened to.
  if (!BattleUtils::RandomHit(static_cast<float>(node.equipmentDropChance))) return;
  PlanDrops(monsterCount);
  damageSystem.entityDeathEventHandlerEarly.Subscribe(
      Engine::WhileAlive(this, [this](const EntityDeathEventArgs& death) { OnEntityDeath(*death.entity); }));
}

void EquipmentDropSystem::PlanDrops(int monsterCount) {
  std::vector<int> candidates(static_cast<std::size_t>(monsterCount));
  std::iota(candidates.begin(), candidates.end(), 1);
  int dropCount = BattleUtils::RandomRangeInt(1, node.maxEquipmentDrop + 1);
  // Ends early when the candidates run out, so a run with 0 monsters plans no drop.
  for (; dropCount > 0 && !candidates.empty(); --dropCount) {
    dropAtMonsterOrder.push_back(BattleUtils::TakeRandom(candidates));
  }
  // The next kill due stands at the back, where pop_back takes it: 7, 5, 2 gives a drop at the
  // second counted death, then at the fifth and the seventh.
  std::sort(dropAtMonsterOrder.begin(), dropAtMonsterOrder.end(), std::greater());
}

void EquipmentDropSystem::OnEntityDeath(const Entity& dead) {
  // Those whom others have called don't count.
  const TemplateArgs& args = dead.Require<CacheTemplateArgsComponent>().TemplateArgs();
  if (!IsCountedDeath(dead) || args.GetEntry(TemplateArgsName::SpawnSource) != SpawnSource::Dungeon_System) {
    return;
  }
  ++countOfDeadMonster;
  // The test for an empty plan must come first, as back() needs an element.
  if (dropAtMonsterOrder.empty() || countOfDeadMonster < dropAtMonsterOrder.back()) return;
  dropAtMonsterOrder.pop_back();
  dropEvent.Raise(DefaultGenerateEquipmentLogic().GenerateEquipment(node.equipmentId, *configManager));
}
