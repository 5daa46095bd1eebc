#pragma once

#include <tuple>
#include <unordered_map>
#include <vector>

#include "game_data/equipment/collect_data.h"
#include "game_data/equipment/equipment_types.h"

class ConfigManager;
class MainCharacterData;

// What the lists of a hero's items show. They look at what the caller gives them, who keeps it for as long as
// they are used. None of them accepts what the hero wears.

class GetEquipmentWithoutUsed final : public IGetCollectDataRule {
 public:
  explicit GetEquipmentWithoutUsed(const MainCharacterData& hero) : mainCharacterData(hero) {}

  bool IsSuitableConditions(const ICollectData& collectData) const override;

 private:
  const MainCharacterData& mainCharacterData;
};

// For a tab of the equipment screen.
class GetEquipmentByCategoryRule final : public IGetCollectDataRule {
 public:
  GetEquipmentByCategoryRule(EquipmentCategory category, const MainCharacterData& hero)
      : equipmentCategory(category), mainCharacterData(hero) {}

  bool IsSuitableConditions(const ICollectData& collectData) const override;

 private:
  EquipmentCategory equipmentCategory;
  const MainCharacterData& mainCharacterData;
};

// For selling many items at once.
class GetAllEquipmentCanSellRule final : public IGetCollectDataRule {
 public:
  GetAllEquipmentCanSellRule(const MainCharacterData& hero,
                             const std::vector<EquipmentCombinedType>& soldCategories,
                             const std::vector<Rarity>& soldRarities)
      : mainCharacterData(hero), categories(soldCategories), rarities(soldRarities) {}

  bool IsSuitableConditions(const ICollectData& collectData) const override;

 private:
  const MainCharacterData& mainCharacterData;
  const std::vector<EquipmentCombinedType>& categories;
  const std::vector<Rarity>& rarities;
};

// The strongest item first. For one list at a time: what an item is worth is worked out once.
class EquipmentCollectDataComparer final : public ICollectDataComparer {
 public:
  explicit EquipmentCollectDataComparer(const ConfigManager& config) : configManager(config) {}

  int Compare(const ICollectData& x, const ICollectData& y) const override;  // for items only

 private:
  // What counts, in this order; of equals the older one comes first.
  using Rank = std::tuple<int, Rarity, Grade, EquipmentType, std::int64_t>;
  const Rank& RankOf(const ICollectData& collectData) const;

  const ConfigManager& configManager;
  mutable std::unordered_map<const ICollectData*, Rank> ranks;
};
