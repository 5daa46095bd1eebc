#pragma once

#include <map>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "foundation/text/choice.h"
#include "game_data/config/config.h"
#include "game_data/config/equipment/slot_values.h"
#include "game_data/equipment/equipment_stats.h"

namespace JsonConfig::Model {

// The least and the greatest value of a stat, in this order.
using StatRange = std::vector<double>;

struct MainStatType {
  Choice<::EquipmentType> equipmentType;
  Choice<::StatType> mainStatType;

  void Members(Engine::MemberList& members);

  // Here and in the rows below: each fails for a text that names no member.
  ::EquipmentType EquipmentType() const { return ParseEnum<::EquipmentType>(equipmentType); }
  ::StatType StatType() const { return ParseEnum<::StatType>(mainStatType); }
};

// What the main stat of items of one rarity and grade is worth, for each slot.
struct MainStatValue : SlotValues<StatRange> {
  Choice<::Rarity> rarity;
  int grade = 0;

  void Members(Engine::MemberList& members);

  ::Rarity Rarity() const { return ParseEnum<::Rarity>(rarity); }
  ::Grade Grade() const { return IntegerExtension::ToGrade(grade); }

  const StatRange& GetStatMinMax(EquipmentType equipmentType) const;
  // The roll runs from 0 to 1.
  float GetStat(EquipmentType equipmentType, float roll) const;
};

// A stat that items can have beside their main one. Slots with a number above 0 allow it.
struct BonusStatTypeAvailable : SlotValues<int> {
  Choice<::StatType> statType;

  void Members(Engine::MemberList& members);

  ::StatType StatType() const { return ParseEnum<::StatType>(statType); }
  std::vector<EquipmentType> ListEquipmentTypeAvailable() const;
};

// How many bonus stats items of one rarity and grade have.
struct BonusStatQuantity {
  Choice<::Rarity> rarity;
  int grade = 0;
  int quantityMin = 0;
  int quantityMax = 0;  // included

  void Members(Engine::MemberList& members);

  ::Rarity Rarity() const { return ParseEnum<::Rarity>(rarity); }
  ::Grade Grade() const { return IntegerExtension::ToGrade(grade); }
};

// What a bonus stat is worth at each rarity.
struct BonusStatValue {
  Choice<::StatType> statType;
  StatRange common;
  StatRange uncommon;
  StatRange magic;
  StatRange rare;
  StatRange legendary;
  StatRange ultimate;

  void Members(Engine::MemberList& members);

  ::StatType StatType() const { return ParseEnum<::StatType>(statType); }

  const StatRange& GetStatMinMax(Rarity rarity) const;
  // The roll runs from 0 to 1.
  float GetStat(Rarity rarity, float roll) const;
};

// What items can be, and what the rolls of their stats are worth.
class EquipmentGenerationConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.EquipmentGenerationConfig";

  ConfigTable<MainStatType> mainStatTypes;
  ConfigTable<MainStatValue> mainStatValues;
  ConfigTable<BonusStatTypeAvailable> bonusStatTypeAvailables;
  ConfigTable<BonusStatQuantity> bonusStatQuantities;
  ConfigTable<BonusStatValue> bonusStatValues;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  StatType FindMainStatType(EquipmentType equipmentType) const;
  const MainStatValue& FindMainStatValue(EquipmentType equipmentType, Rarity rarity, Grade grade) const;
  const BonusStatQuantity& FindBonusStatQuantity(Rarity rarity, Grade grade) const;
  const BonusStatValue& FindBonusStatValue(StatType statType, Rarity rarity) const;
  // The bonus stats that items of the slot can have.
  const std::vector<StatType>& FindStatTypeAvailables(EquipmentType equipmentType) const;
  // Those of any slot.
  std::vector<StatType> ListStatTypeAvailables() const;

  // Fails at the first rarity, grade, slot or stat that lacks something.
  void CheckError() const;

 private:
  std::map<EquipmentType, StatType> equipmentTypeToMainStatType;
  std::map<std::pair<Rarity, Grade>, const BonusStatQuantity*> dictRarityToBonusStatQuantity;
  std::map<EquipmentType, std::vector<StatType>> dictEquipmentTypeToStatTypeAvailable;
  std::map<std::tuple<EquipmentType, Rarity, Grade>, const MainStatValue*> dictMainStatValue;
  std::map<std::pair<StatType, Rarity>, const BonusStatValue*> dicBonusStatValue;
};

}  // namespace JsonConfig::Model
