#pragma once

#include <memory>
#include <vector>

#include "battle_ui/statistics/dungeon_get_star_rule.h"
#include "game_data/config/item_info.h"

class ComboCounterLogic;
class DamageSystem;
class MainCharacterData;

// What a won run came to.
struct DungeonWinParameter {
  std::vector<DungeonGetStarRule> starRules;
  int star = 0;        // so many of them are complete
  int battleTime = 0;  // seconds
  int soulCollected = 0;
  int soulBonus = 0;
  // The fraction is the way to the next level.
  float levelBefore = 0;
  float levelAfter = 0;
  int hpLost = 0;
  std::vector<ItemInfo> rewards;  // the equipment, in the order in which it was found
  std::vector<ItemInfo> firstTimeRewards;
};

// Gathers what one run produces for its result. Made with make_shared.
class DungeonDataManager final : public std::enable_shared_from_this<DungeonDataManager> {
 public:
  explicit DungeonDataManager(const MainCharacterData& hero);
  void Prepare(DamageSystem& damageSystem);  // counts hits, and shows the combo, from now on

  // Told by a win.
  void SetLevelBefore(float level) { levelBefore = level; }
  void SetLevelAfter(float level) { levelAfter = level; }
  void AddFirstTimeReward(std::vector<ItemInfo> items) { firstTimeReward = std::move(items); }
  int CollectedBlood = 0;

  void CollectEquipment(EquipmentConfigId item) { collectedEquipments.push_back(std::move(item)); }
  const std::vector<EquipmentConfigId>& ShowCollectedEquipments() const { return collectedEquipments; }

  // Health that the hero has lost, whatever was healed since.
  float GetDamageTaken() const;  // 1 is all that he can have
  int GetDamageTakenRaw() const;
  int ComboCount() const;  // the highest

  DungeonWinParameter GetDungeonWinParameter() const;  // as of now

 private:
  float damageTaken = 0;
  float levelBefore;
  float levelAfter = 0;
  std::vector<EquipmentConfigId> collectedEquipments;
  std::vector<ItemInfo> firstTimeReward;
  std::shared_ptr<ComboCounterLogic> comboCounterLogic;
};
