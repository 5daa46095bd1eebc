#pragma once

#include <map>
#include <string>
#include <string_view>
#include <tuple>

#include "foundation/text/choice.h"
#include "game_data/config/config.h"
#include "game_data/config/equipment/slot_values.h"

namespace JsonConfig::Model {

// What selling and enhancing the items of one slot go by.
struct EquipmentConstantConfig {
  Choice<::EquipmentType> equipmentType;
  int mainStatPrice = 0;
  int sellPriceHandicap = 0;
  int enhancedScale = 0;
  int maxEnhanceLevel = 0;

  void Members(Engine::MemberList& members);

  ::EquipmentType EquipmentType() const { return ParseEnum<::EquipmentType>(equipmentType); }
};

// The base of the enhance price of items of one rarity and grade, for each slot.
struct EquipmentPriceBase : SlotValues<int> {
  Choice<::Rarity> rarity;
  int grade = 0;

  void Members(Engine::MemberList& members);

  ::Rarity Rarity() const { return ParseEnum<::Rarity>(rarity); }
  ::Grade Grade() const { return IntegerExtension::ToGrade(grade); }
  int GetPriceBase(EquipmentType equipmentType) const;  // fails for what is no slot
};

class EnhanceEquipmentConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.EnhanceEquipmentConfig";

  ConfigTable<EquipmentConstantConfig> equipmentConstants;
  ConfigTable<EquipmentPriceBase> priceBases;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  const EquipmentConstantConfig* GetEquipmentConstantConfig(EquipmentType equipmentType) const;
  const EquipmentPriceBase* GetEquipmentPriceBase(EquipmentType equipmentType, Rarity rarity,
                                                  Grade grade) const;

  // For those who write the file. Each fails for the first slot, rarity or grade that has no row.
  void ValidateError() const;
  void ValidateConstantConfig() const;
  void ValidatePriceBaseConfig() const;

 private:
  std::map<EquipmentType, const EquipmentConstantConfig*> equipmentTypeToConstantConfigs;
  std::map<std::tuple<EquipmentType, Rarity, Grade>, const EquipmentPriceBase*> rarityGradeToPriceBase;
};

}  // namespace JsonConfig::Model
