/*
 * Answers which items a hero wears, which are better and by how much. What is worn comes from the
 * Pve preset, which stores a collect id for each slot, and the inventory turns that id into an
 * item. The search for the best items starts from the worn ones and replaces them with stronger
 * finds. Main stats are mostly compared as whole numbers, bonus stats as truncated values.
 */
#include "game_data/equipment/equipment_comparison.h"

#include "foundation/text/integer_extension.h"
#include "foundation/text/number_format.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"

namespace EquipmentUtils {
namespace {

// Of two bonus stats of one type the first counts.
std::map<StatType, float> BonusStatsOf(const EquipmentConfigId& id, const ConfigManager& configManager) {
  std::map<StatType, float> values;
  for (const Stat& stat : id.bonusStats) {
    const float value = GetBonusStatValue(stat, id.rarity, configManager);
    // try_emplace leaves an existing entry alone, which is what makes the first stat of a type
    // win. The value is cut to its type's precision before it is stored.
    values.try_emplace(stat.StatType(), MiscExtension::Truncate(value, GetTruncate(stat.StatType())));
  }
  return values;
}

}  // namespace

bool IsEquipEquipment(const EquipmentCollectData& item, const MainCharacterData& hero) {
  const EquipmentType slot = item.EquipmentConfigId().equipmentType;
  // Only the item's own slot is looked at, and the match is by id.
  return hero.PresetData(Preset::Pve).GetEquippedEquipmentCollectId(slot) == item.CollectId();
}

std::shared_ptr<EquipmentCollectData> GetEquippedEquipment(const MainCharacterData& hero,
                                                           EquipmentType slot) {
  const int collectId = hero.PresetData(Preset::Pve).GetEquippedEquipmentCollectId(slot);
  return hero.InventoryData().GetEquipment({collectId});
}

bool IsEquipmentStronger(const EquipmentCollectData* current, const EquipmentCollectData& target,
                         const ConfigManager& configManager) {
  // This also lets the first item found for an empty slot win.
  if (current == nullptr) return true;
  // An item is never stronger than itself, so the worn one doesn't replace itself when the
  // inventory is searched.
  if (current->CollectId() == target.CollectId()) return false;
  const float currentStat = GetMainStatFinal(*current, configManager);
  const float targetStat = GetMainStatFinal(target, configManager);
  // A lower whole number loses outright, whatever the bonus stats. Within the same whole number, a
  // higher exact stat or a larger count of bonus stats is enough: against 120.4 with two bonus
  // stats, 120.2 with three wins and 120.2 with two loses.
  if (IntegerExtension::ToInt(targetStat) < IntegerExtension::ToInt(currentStat)) return false;
  return targetStat > currentStat ||
         target.EquipmentConfigId().bonusStats.size() > current->EquipmentConfigId().bonusStats.size();
}

std::vector<std::shared_ptr<EquipmentCollectData>> GetListEquipmentStrongerThanCurrentEquippedEquipment(
    const MainCharacterData& hero, const ConfigManager& configManager) {
  std::map<EquipmentType, std::shared_ptr<EquipmentCollectData>> best;
  // Starting from what is worn means that an item which is merely as good doesn't push it out.
  // Empty slots start as null.
  for (const auto& [slot, name] : ENUM_NAMES<EquipmentType>) best[slot] = GetEquippedEquipment(hero, slot);
  for (const auto& item : hero.InventoryData().GetAllEquipmentCollectDatas()) {
    auto& current = best[item->EquipmentConfigId().equipmentType];
    if (IsEquipmentStronger(current.get(), *item, configManager)) current = item;
  }

  std::vector<std::shared_ptr<EquipmentCollectData>> list;
  // Goes through the slots in the order of their enum values and leaves out those for which the
  // hero has nothing.
  for (const auto& [slot, item] : best) {
    if (item != nullptr) list.push_back(item);
  }
  return list;
}

EquipmentStatCompare StatComparer(const EquipmentCollectData* a, const EquipmentCollectData* b,
                                  const ConfigManager& configManager) {
  EquipmentStatCompare compare;
  if (a == nullptr || b == nullptr) return compare;

  // Main stats of different types can't be subtracted in a meaningful way, so the delta then stays
  // 0.
  if (a->EquipmentConfigId().mainStat.StatType() == b->EquipmentConfigId().mainStat.StatType()) {
    // Subtracted in 64 bits, because the difference of two ints may not fit into an int. With 157
    // for a and 120 for b the delta is 37; swapped, it is -37.
    const std::int64_t statOfA = IntegerExtension::ToInt(GetMainStatFinal(*a, configManager));
    const std::int64_t statOfB = IntegerExtension::ToInt(GetMainStatFinal(*b, configManager));
    compare.mainStatDelta = static_cast<float>(statOfA - statOfB);
  }
  const std::map<StatType, float> bonusOfB = BonusStatsOf(b->EquipmentConfigId(), configManager);
  for (const auto& [type, value] : BonusStatsOf(a->EquipmentConfigId(), configManager)) {
    const auto other = bonusOfB.find(type);
    // A bonus type that only one item has gets no entry, not even a 0.
    if (other == bonusOfB.end()) continue;
    // As they are written: between two floats so close to each other, their last bits would show.
    compare.bonusStatDelta[type] =
        static_cast<float>(NumberFormat::SevenDigits(value) - NumberFormat::SevenDigits(other->second));
  }
  return compare;
}

}  // namespace EquipmentUtils
