/*
 * Indexes the constants of each equipment type and the price rows of each rarity and grade, for
 * the look-ups used in selling and enhancing. OnMapValue has to run first, and the indexes point
 * into the tables, so those must stay unchanged afterwards. A look-up on the config gives null for
 * a missing row, and the validation uses just these look-ups to find gaps.
 */
#include "game_data/config/equipment/enhance_equipment_config.h"

namespace JsonConfig::Model {
namespace {

std::string Describe(EquipmentType type, Rarity rarity, Grade grade) {
  return fmt::format("{} {} {}", EnumText(type), EnumText(rarity), EnumText(grade));
}

}  // namespace

void EquipmentConstantConfig::Members(Engine::MemberList& members) {
  members("equipmentType", equipmentType);
  members("mainStatPrice", mainStatPrice);
  members("sellPriceHandicap", sellPriceHandicap);
  members("enhancedScale", enhancedScale);
  members("maxEnhanceLevel", maxEnhanceLevel);
}

void EquipmentPriceBase::Members(Engine::MemberList& members) {
  members("rarity", rarity);
  members("grade", grade);
  // Reads the price columns of the slots, which stand in the same row as rarity and grade.
  SlotValues::Members(members);
}

int EquipmentPriceBase::GetPriceBase(EquipmentType equipmentType) const {
  if (const int* const price = Find(equipmentType)) return *price;
  throw Engine::ArgumentException(
      fmt::format("Not found config for equipment type: {}", EnumText(equipmentType)));
}

void EnhanceEquipmentConfig::Members(Engine::MemberList& members) {
  members("equipmentConstants", equipmentConstants);
  members("priceBases", priceBases);
}

void EnhanceEquipmentConfig::OnMapValue(const std::string&) {
  for (const auto& [key, constants] : equipmentConstants) {
    // Keeps the first row of a type and passes over later ones without a message, unlike the
    // prices below.
    equipmentTypeToConstantConfigs.try_emplace(constants.EquipmentType(), &constants);
  }
  for (const auto& [key, prices] : priceBases) {
    const Rarity rarity = prices.Rarity();
    const Grade grade = prices.Grade();
    // One row holds the prices of all slots, so it is entered under each type. The entries share
    // the row, and GetPriceBase then picks the price of the slot.
    for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
      // A second row for the same rarity and grade already collides at the first type, and the
      // throw ends the indexing.
      if (!rarityGradeToPriceBase.try_emplace({type, rarity, grade}, &prices).second) {
        throw Engine::Exception(fmt::format("Duplicate config for {}", Describe(type, rarity, grade)));
      }
    }
  }
}

const EquipmentConstantConfig* EnhanceEquipmentConfig::GetEquipmentConstantConfig(
    EquipmentType equipmentType) const {
  const auto found = equipmentTypeToConstantConfigs.find(equipmentType);
  return found == equipmentTypeToConstantConfigs.end() ? nullptr : found->second;
}

const EquipmentPriceBase* EnhanceEquipmentConfig::GetEquipmentPriceBase(EquipmentType equipmentType,
                                                                        Rarity rarity, Grade grade) const {
  const auto found = rarityGradeToPriceBase.find({equipmentType, rarity, grade});
  return found == rarityGradeToPriceBase.end() ? nullptr : found->second;
}

// Stops at the first gap, so a missing constant hides missing prices until it is filled.
void EnhanceEquipmentConfig::ValidateError() const {
  ValidateConstantConfig();
  ValidatePriceBaseConfig();
}

void EnhanceEquipmentConfig::ValidateConstantConfig() const {
  for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
    if (GetEquipmentConstantConfig(type) == nullptr) {
      throw Engine::Exception(fmt::format("Not found config for equipment type: {}", name));
    }
  }
}

// Asks for each combination of type, rarity and grade. A row is entered for all types at once, so
// a missing one shows at the first type, and the message names that type though the others lack
// the row as well. Only the presence of rows is checked, not their prices.
void EnhanceEquipmentConfig::ValidatePriceBaseConfig() const {
  for (const auto& [type, typeName] : ENUM_NAMES<EquipmentType>) {
    for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
      for (const auto& [grade, gradeName] : ENUM_NAMES<Grade>) {
        if (GetEquipmentPriceBase(type, rarity, grade) != nullptr) continue;
        throw Engine::Exception(fmt::format("Not found config for {}", Describe(type, rarity, grade)));
      }
    }
  }
}

}  // namespace JsonConfig::Model
