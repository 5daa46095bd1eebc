/*
 * Picks and orders the entries of a hero's item lists. The three rules share one first test, which
 * turns away what isn't an item or is worn, and then add their own conditions on category,
 * combined type or rarity. The comparer turns an item into a tuple the first time it meets it and
 * compares the stored tuples from then on.
 */
#include "game_data/equipment/collect_data_rules.h"

#include <tuple>

#include "foundation/collections/collection_extension.h"
#include "foundation/text/integer_extension.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"

namespace {

// The description of an item that the hero doesn't wear; none for anything else.
const EquipmentConfigId* UnwornItem(const ICollectData& collectData, const MainCharacterData& hero) {
  // The pointer form of the cast gives null for another kind of entry, so the rules answer false
  // instead of throwing.
  const auto* const item = dynamic_cast<const EquipmentCollectData*>(&collectData);
  if (item == nullptr || EquipmentUtils::IsEquipEquipment(*item, hero)) return nullptr;
  return &item->EquipmentConfigId();
}

}  // namespace

bool GetEquipmentWithoutUsed::IsSuitableConditions(const ICollectData& collectData) const {
  return UnwornItem(collectData, mainCharacterData) != nullptr;
}

bool GetEquipmentByCategoryRule::IsSuitableConditions(const ICollectData& collectData) const {
  const EquipmentConfigId* const item = UnwornItem(collectData, mainCharacterData);
  return item != nullptr && EnumExtension::ToEquipmentCategory(item->equipmentType) == equipmentCategory;
}

bool GetAllEquipmentCanSellRule::IsSuitableConditions(const ICollectData& collectData) const {
  const EquipmentConfigId* const item = UnwornItem(collectData, mainCharacterData);
  return item != nullptr &&
         ArrayExtension::Contains(categories,
                                  EquipmentUtils::GetEquipmentCombinedType(item->equipmentType)) &&
         ArrayExtension::Contains(rarities, item->rarity);
}

int EquipmentCollectDataComparer::Compare(const ICollectData& x, const ICollectData& y) const {
  // The sides are swapped to put the higher rank first: with strength 157 for x and 120 for y, 120
  // <=> 157 is less, which gives -1. Both references stay valid even if the second call inserts,
  // because an unordered_map doesn't move its elements.
  const auto order = RankOf(y) <=> RankOf(x);
  return order < 0 ? -1 : order > 0 ? 1 : 0;
}

const EquipmentCollectDataComparer::Rank& EquipmentCollectDataComparer::RankOf(
    const ICollectData& collectData) const {
  // Found by address, so a rank doesn't follow later changes to the item.
  const auto known = ranks.find(&collectData);
  if (known != ranks.end()) return known->second;
  // Throws std::bad_cast for an entry that isn't an item.
  const auto& item = dynamic_cast<const EquipmentCollectData&>(collectData);
  const EquipmentConfigId& id = item.EquipmentConfigId();
  const int strength = IntegerExtension::ToInt(EquipmentUtils::GetMainStatFinal(item, configManager));
  // The id is negated so that the lower one ranks higher: -3 is above -8. Widening it first keeps
  // the negation within range.
  return ranks[&item] = {strength, id.rarity, id.grade, id.equipmentType, -std::int64_t{item.CollectId()}};
}
