/*
 * Holds the rules for generating equipment: which main stat a type has, which bonus stats it can
 * get and how many, and the ranges from which their values are rolled. OnMapValue turns the five
 * tables of the file into look-ups, and the Find methods answer from these or throw. A caller
 * first finds the row, then lets the row turn a roll into a value. Several look-ups point into the
 * tables, so the tables must stay unchanged once they are built. CheckError goes through the same
 * Find methods to prove the file complete.
 */
#include "game_data/config/equipment/equipment_generation_config.h"

#include "foundation/collections/collection_extension.h"
#include "foundation/dlog.h"

namespace JsonConfig::Model {
namespace {

// Names as they stand in a message, with blanks between.
template <class... Enums>
std::string Names(Enums... values) {
  const std::vector<std::string> names{EnumText(values)...};
  return fmt::format("{}", fmt::join(names, " "));
}

// Moves along the range by the roll: from 2 to 5, a roll of 0 gives 2, 0.5 gives 3.5 and 1 gives
// 5.
float Evaluate(const StatRange& range, float roll) {
  const double min = range.at(0);
  const double max = range.at(1);
  const auto value = static_cast<float>(min + (max - min) * roll);
  const auto lowest = static_cast<float>(min);
  // Keeps the result inside the range when rounding to float or a roll outside 0 to 1 carries it
  // past an end. From 2 to 5, a roll of 1.2 would give 5.6 and is cut to 5.
  return value < lowest ? lowest : std::min(value, static_cast<float>(max));
}

// The size is checked before the two numbers are read. Equal ends pass, so 3 to 3 is a valid fixed
// value.
void CheckRange(const StatRange& range, const std::string& subject) {
  if (range.empty()) throw Engine::Exception(subject + " is null or empty");
  if (range.size() != 2) throw Engine::Exception(subject + " array length different 2");
  if (range[0] > range[1]) throw Engine::Exception(subject + " min value bigger than max value");
}

// The entry, which has to be there.
template <class Map, class... Enums>
const auto& Require(const Map& map, const typename Map::key_type& key, std::string_view failure,
                    Enums... names) {
  // The result refers into the map and not to the key. A key made just for the call is fine, but
  // the map has to outlive the result.
  const auto found = map.find(key);
  if (found == map.end()) throw Engine::KeyNotFoundException(fmt::format("{} {}", failure, Names(names...)));
  return found->second;
}

// Each makes one of the look-ups from its table. Of rows that say the same, the first counts.

std::map<EquipmentType, StatType> MapMainStatTypes(const ConfigTable<MainStatType>& rows) {
  std::map<EquipmentType, StatType> statOf;
  for (const auto& [key, row] : rows) {
    const EquipmentType type = row.EquipmentType();
    if (statOf.contains(type)) {
      DLog::LogError(fmt::format("Duplicate equipment type {}", Names(type)));
    } else {
      // The stat is parsed only for a row that counts, while the equipment type is parsed for each
      // row.
      statOf.emplace(type, row.StatType());
    }
  }
  return statOf;
}

auto MapBonusStatQuantities(const ConfigTable<BonusStatQuantity>& rows) {
  std::map<std::pair<Rarity, Grade>, const BonusStatQuantity*> rowOf;
  for (const auto& [key, row] : rows) {
    const Rarity rarity = row.Rarity();
    const Grade grade = row.Grade();
    // A repeat is an error here and ends the loading of the config, where the other look-ups log
    // it and go on.
    if (rowOf.try_emplace({rarity, grade}, &row).second) continue;
    throw Engine::Exception(
        fmt::format("Duplicate bonus stat quantity for {} grade {}", Names(rarity), Names(grade)));
  }
  return rowOf;
}

// Turns the table round: a row lists the types that one stat is open for, the result lists the
// stats that one type can get. The stats keep the order of the file.
auto MapStatTypeAvailables(const ConfigTable<BonusStatTypeAvailable>& rows) {
  std::map<EquipmentType, std::vector<StatType>> statsOf;
  for (const auto& [key, row] : rows) {
    for (const EquipmentType type : row.ListEquipmentTypeAvailable()) {
      const StatType stat = row.StatType();
      // Makes an empty list at the first stat of a type, which is filled at once below. A type
      // without stats therefore has no entry at all, and FindStatTypeAvailables throws for it.
      std::vector<StatType>& stats = statsOf[type];
      if (ArrayExtension::Contains(stats, stat)) {
        DLog::LogError(fmt::format("Duplicate stat available {} for equipment {}", Names(stat), Names(type)));
      } else {
        stats.push_back(stat);
      }
    }
  }
  return statsOf;
}

auto MapMainStatValues(const ConfigTable<MainStatValue>& rows) {
  std::map<std::tuple<EquipmentType, Rarity, Grade>, const MainStatValue*> rowOf;
  for (const auto& [key, row] : rows) {
    const Rarity rarity = row.Rarity();
    const Grade grade = row.Grade();
    // A row has the ranges of all slots, so it is entered under each type. A repeated row is thus
    // logged once for each type.
    for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
      if (rowOf.try_emplace({type, rarity, grade}, &row).second) continue;
      DLog::LogError(fmt::format("Duplicate config main stat value for {}", Names(type, rarity, grade)));
    }
  }
  return rowOf;
}

auto MapBonusStatValues(const ConfigTable<BonusStatValue>& rows) {
  std::map<std::pair<StatType, Rarity>, const BonusStatValue*> rowOf;
  for (const auto& [key, row] : rows) {
    const StatType stat = row.StatType();
    // A row has one range for each rarity, so it is entered under all of them, and a repeated stat
    // is logged once for each.
    for (const auto& [rarity, name] : ENUM_NAMES<Rarity>) {
      if (rowOf.try_emplace({stat, rarity}, &row).second) continue;
      DLog::LogError(fmt::format("Duplicate config bonus stat value for {}", Names(rarity, stat)));
    }
  }
  return rowOf;
}

}  // namespace

void MainStatType::Members(Engine::MemberList& members) {
  members("equipmentType", equipmentType);
  members("mainStatType", mainStatType);
}

void MainStatValue::Members(Engine::MemberList& members) {
  members("rarity", rarity);
  members("grade", grade);
  SlotValues::Members(members);
}

// Picks the slot's range out of a row that was found by rarity and grade. Fails for a type that
// has no slot here.
const StatRange& MainStatValue::GetStatMinMax(EquipmentType equipmentType) const {
  if (const StatRange* const range = Find(equipmentType)) return *range;
  throw Engine::ArgumentException(
      fmt::format("Not found config main stat value for {}", EnumText(equipmentType)));
}

float MainStatValue::GetStat(EquipmentType equipmentType, float roll) const {
  return Evaluate(GetStatMinMax(equipmentType), roll);
}

void BonusStatTypeAvailable::Members(Engine::MemberList& members) {
  members("statType", statType);
  SlotValues::Members(members);
}

std::vector<EquipmentType> BonusStatTypeAvailable::ListEquipmentTypeAvailable() const {
  std::vector<EquipmentType> types;
  for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
    // A number above 0 opens the slot for the stat; how large it is makes no difference.
    if (*Find(type) > 0) types.push_back(type);
  }
  return types;
}

void BonusStatQuantity::Members(Engine::MemberList& members) {
  members("rarity", rarity);
  members("grade", grade);
  members("quantityMin", quantityMin);
  members("quantityMax", quantityMax);
}

void BonusStatValue::Members(Engine::MemberList& members) {
  members("statType", statType);
  members("common", common);
  members("uncommon", uncommon);
  members("magic", magic);
  members("rare", rare);
  members("legendary", legendary);
  members("ultimate", ultimate);
}

// A new rarity needs a field, a line in Members and a case here.
const StatRange& BonusStatValue::GetStatMinMax(Rarity rarity) const {
  switch (rarity) {
    case Rarity::Common:
      return common;
    case Rarity::Uncommon:
      return uncommon;
    case Rarity::Magic:
      return magic;
    case Rarity::Rare:
      return rare;
    case Rarity::Legendary:
      return legendary;
    case Rarity::Ultimate:
      return ultimate;
  }
  // Reached only by a value that is none of the cases.
  throw Engine::ArgumentException(fmt::format("Not found config bonus stat value for {}", EnumText(rarity)));
}

float BonusStatValue::GetStat(Rarity rarity, float roll) const {
  return Evaluate(GetStatMinMax(rarity), roll);
}

void EquipmentGenerationConfig::Members(Engine::MemberList& members) {
  members("mainStatTypes", mainStatTypes);
  members("mainStatValues", mainStatValues);
  members("bonusStatTypeAvailables", bonusStatTypeAvailables);
  members("bonusStatQuantities", bonusStatQuantities);
  members("bonusStatValues", bonusStatValues);
}

void EquipmentGenerationConfig::OnMapValue(const std::string&) {
  equipmentTypeToMainStatType = MapMainStatTypes(mainStatTypes);
  // This can throw for a repeated row, and then the look-ups below stay unfilled.
  dictRarityToBonusStatQuantity = MapBonusStatQuantities(bonusStatQuantities);
  dictEquipmentTypeToStatTypeAvailable = MapStatTypeAvailables(bonusStatTypeAvailables);
  dictMainStatValue = MapMainStatValues(mainStatValues);
  dicBonusStatValue = MapBonusStatValues(bonusStatValues);
}

StatType EquipmentGenerationConfig::FindMainStatType(EquipmentType equipmentType) const {
  return Require(equipmentTypeToMainStatType, equipmentType, "Not found main stat for equipment type",
                 equipmentType);
}

const MainStatValue& EquipmentGenerationConfig::FindMainStatValue(EquipmentType equipmentType, Rarity rarity,
                                                                  Grade grade) const {
  // The key can be written in braces because Require takes it as the map's own key type and
  // doesn't deduce it.
  return *Require(dictMainStatValue, {equipmentType, rarity, grade}, "Not found config main stat value for",
                  equipmentType, rarity, grade);
}

const BonusStatQuantity& EquipmentGenerationConfig::FindBonusStatQuantity(Rarity rarity, Grade grade) const {
  return *Require(dictRarityToBonusStatQuantity, {rarity, grade}, "Not found bonus stat quantity for", rarity,
                  grade);
}

// The row is the same for each named rarity, so this fails when the stat has no row. The rarity
// must be given again to GetStat, which picks the range.
const BonusStatValue& EquipmentGenerationConfig::FindBonusStatValue(StatType statType, Rarity rarity) const {
  return *Require(dicBonusStatValue, {statType, rarity}, "Not found config bonus stat value for", rarity,
                  statType);
}

const std::vector<StatType>& EquipmentGenerationConfig::FindStatTypeAvailables(
    EquipmentType equipmentType) const {
  return Require(dictEquipmentTypeToStatTypeAvailable, equipmentType, "Not found list stat avaiable for",
                 equipmentType);
}

// Goes through the rows and not the look-up, so that the stats come in the order of the file, each
// once.
std::vector<StatType> EquipmentGenerationConfig::ListStatTypeAvailables() const {
  std::vector<StatType> stats;
  for (const auto& [key, row] : bonusStatTypeAvailables) {
    // A stat that is open for no type can never be rolled and is left out.
    if (row.ListEquipmentTypeAvailable().empty()) continue;
    const StatType stat = row.StatType();
    if (!ArrayExtension::Contains(stats, stat)) stats.push_back(stat);
  }
  return stats;
}

// Throws at the first gap or bad range. It first asks for the entries whose presence is enough,
// and drops the results since only the failure counts; then it checks the ranges of the main and
// bonus stats.
void EquipmentGenerationConfig::CheckError() const {
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) FindMainStatType(type);
  for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
    for (const auto& [grade, gradeName] : ENUM_NAMES<Grade>) FindBonusStatQuantity(rarity, grade);
  }
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) FindStatTypeAvailables(type);
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) {
    for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
      for (const auto& [grade, gradeName] : ENUM_NAMES<Grade>) {
        CheckRange(FindMainStatValue(type, rarity, grade).GetStatMinMax(type),
                   fmt::format("Main Stat value of {}", Names(type, rarity, grade)));
      }
    }
  }
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) {
    // Only stats that some type can get need ranges. One that is open for three types is checked
    // three times, with the same result.
    for (const StatType stat : FindStatTypeAvailables(type)) {
      for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
        CheckRange(FindBonusStatValue(stat, rarity).GetStatMinMax(rarity),
                   fmt::format("Bonus Stat value of {}", Names(stat, rarity)));
      }
    }
  }
}

}  // namespace JsonConfig::Model
