/*
 * Works out an item's stats and Blood prices anew at each call from its rolls, its enhance level
 * and the configuration. The main stat comes first, enhancing adds a share of it, and the selling
 * price follows from the sum. The price of enhancing rests on a price base and the level, not on
 * the rolls. Overloads that take an owned item unpack it and call those that take an id.
 */
#include "game_data/equipment/equipment_values.h"

#include "foundation/text/integer_extension.h"
#include "foundation/text/number_format.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"

namespace EquipmentUtils {
namespace {

using JsonConfig::Model::EnhanceEquipmentConfig;
using JsonConfig::Model::EquipmentGenerationConfig;

// Turns the null of a missing entry into an exception, so that callers can use the reference
// unchecked.
const JsonConfig::Model::EquipmentConstantConfig& ConstantsOf(EquipmentType type,
                                                              const ConfigManager& configManager) {
  const auto* const constants =
      configManager.GetConfig<EnhanceEquipmentConfig>().GetEquipmentConstantConfig(type);
  if (constants == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format("Nothing says how to enhance a {}", EnumText(type)));
  }
  return *constants;
}

float PriceBaseOf(const EquipmentConfigId& id, const ConfigManager& configManager) {
  const auto* const prices = configManager.GetConfig<EnhanceEquipmentConfig>().GetEquipmentPriceBase(
      id.equipmentType, id.rarity, id.grade);
  if (prices == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format("No enhance price for {} {} {}",
                                                   EnumText(id.equipmentType), EnumText(id.rarity),
                                                   EnumText(id.grade)));
  }
  return static_cast<float>(prices->GetPriceBase(id.equipmentType));
}

}  // namespace

float GetEquipmentMainStatValue(const EquipmentConfigId& id, const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<EquipmentGenerationConfig>();
  return config.FindMainStatValue(id.equipmentType, id.rarity, id.grade)
      .GetStat(id.equipmentType, id.mainStat.Value());
}

// The stat's type and the rarity find the entry; unlike for the main stat, the grade plays no
// part.
float GetBonusStatValue(const Stat& stat, Rarity rarity, const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<EquipmentGenerationConfig>();
  return config.FindBonusStatValue(stat.StatType(), rarity).GetStat(rarity, stat.Value());
}

float GetStatFromEnhance(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager) {
  const auto& constants = ConstantsOf(id.equipmentType, configManager);
  // A level above the cap adds no more than the cap does.
  const std::int64_t level = std::min(enhanceLevel, constants.maxEnhanceLevel);
  // The gain grows evenly up to the cap, where the stat reaches enhancedScale times its base. With
  // a scale of 3, a cap of 10 and a main stat of 100, level 5 gives 5 * 2 = 10 and adds 100 * 10 /
  // 10 = 100; level 10 adds 200. In 64 bits the product of two ints can't overflow.
  const auto gained = static_cast<float>(level * (std::int64_t{constants.enhancedScale} - 1));
  return GetEquipmentMainStatValue(id, configManager) *
         (gained / static_cast<float>(constants.maxEnhanceLevel));
}

float GetMainStatFinal(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager) {
  return GetEquipmentMainStatValue(id, configManager) + GetStatFromEnhance(id, enhanceLevel, configManager);
}

float GetMainStatFinal(const EquipmentCollectData& item, const ConfigManager& configManager) {
  return GetMainStatFinal(item.EquipmentConfigId(), item.EnhanceLevel(), configManager);
}

int GetMaxEnhanceLevel(const EquipmentCollectData& item, const ConfigManager& configManager) {
  return ConstantsOf(item.EquipmentConfigId().equipmentType, configManager).maxEnhanceLevel;
}

bool IsMaxEnhanceLevel(const EquipmentCollectData& item, const ConfigManager& configManager) {
  // A level beyond the cap counts as the cap too.
  return item.EnhanceLevel() >= GetMaxEnhanceLevel(item, configManager);
}

int GetEnhanceEquipmentPrice(const EquipmentConfigId& id, int enhanceLevel,
                             const ConfigManager& configManager) {
  // Each step costs one part more than the one before; all steps together cost the base.
  const auto steps = static_cast<float>(ConstantsOf(id.equipmentType, configManager).maxEnhanceLevel);
  // This is 1 + 2 + ... + steps. For 10 steps it is 5.5 * 10 = 55, so a base of 5500 makes one
  // part 100: the step to level 1 costs 100, the step to level 10 costs 1000.
  const float parts = (0.5f * (steps - 1) + 1) * steps;
  const float price = PriceBaseOf(id, configManager) / parts * static_cast<float>(enhanceLevel);
  // A negative level costs nothing. The level isn't held to the cap here, unlike in
  // GetStatFromEnhance.
  return std::max(0, IntegerExtension::ToInt(price));
}

int GetEnhanceEquipmentPrice(const EquipmentCollectData& item, const ConfigManager& configManager) {
  // An item at level 3 pays for the step to 4.
  return GetEnhanceEquipmentPrice(item.EquipmentConfigId(), IntegerExtension::Add(item.EnhanceLevel(), 1),
                                  configManager);
}

int GetSellPrice(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager) {
  const auto& constants = ConstantsOf(id.equipmentType, configManager);
  // Bonus stats don't count. A final main stat of 200, a mainStatPrice of 3 and a
  // sellPriceHandicap of 4 make 150.
  const float price = GetMainStatFinal(id, enhanceLevel, configManager) *
                      static_cast<float>(constants.mainStatPrice) /
                      static_cast<float>(constants.sellPriceHandicap);
  return IntegerExtension::ToInt(price);
}

int GetSellPrice(const EquipmentCollectData& item, const ConfigManager& configManager) {
  return GetSellPrice(item.EquipmentConfigId(), item.EnhanceLevel(), configManager);
}

bool IsScale(StatType type) { return EquipmentStat::Of(type).form == StatForm::Percent; }

// Four decimals of a fraction are the two that RoundStatValue keeps of the percentage.
int GetTruncate(StatType type) { return IsScale(type) ? 4 : 0; }

float RoundStatValue(float value, StatType type) {
  return IsScale(type) ? MiscExtension::Truncate(100.0 * value, 2) : MiscExtension::Truncate(value, 0);
}

}  // namespace EquipmentUtils
