#pragma once

#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/equipment/equipment_config_id.h"

class ConfigManager;
class DamageSystem;
class Entity;

// Decides when a run begins which kills will bring equipment, if any. The items themselves are rolled at the
// kill. Made with make_shared.
class EquipmentDropSystem final : public std::enable_shared_from_this<EquipmentDropSystem> {
 public:
  using Node = JsonConfig::Model::DungeonConfig::Node;

  EquipmentDropSystem(const Node& dungeonNode, std::shared_ptr<const ConfigManager> configs);
  void Prepare(int monsterCount, DamageSystem& damageSystem);

  Engine::Event<const EquipmentConfigId&> dropEvent;

 private:
  void PlanDrops(int monsterCount);
  void OnEntityDeath(const Entity& dead);

  const Node& node;  // the configuration's
  std::shared_ptr<const ConfigManager> configManager;
  std::vector<int> dropAtMonsterOrder;  // the kills that will bring one, from 1, the last one first
  int countOfDeadMonster = 0;
};
