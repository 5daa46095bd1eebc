#pragma once

#include "game_data/equipment/equipment_collect_data.h"

class ConfigManager;

// What items are worth. All of it follows from the rolls and the configuration, and fails when that has
// nothing for the item.
namespace EquipmentUtils {

// ---- stats ----

float GetEquipmentMainStatValue(const EquipmentConfigId& id, const ConfigManager& configManager);
float GetBonusStatValue(const Stat& stat, Rarity rarity, const ConfigManager& configManager);

// What enhancing adds to the main stat.
float GetStatFromEnhance(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager);
// The main stat with that.
float GetMainStatFinal(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager);
float GetMainStatFinal(const EquipmentCollectData& item, const ConfigManager& configManager);

// ---- enhancing and selling, in Blood ----

int GetMaxEnhanceLevel(const EquipmentCollectData& item, const ConfigManager& configManager);
bool IsMaxEnhanceLevel(const EquipmentCollectData& item, const ConfigManager& configManager);

// For the step that leads to the level.
int GetEnhanceEquipmentPrice(const EquipmentConfigId& id, int enhanceLevel,
                             const ConfigManager& configManager);
// For the item's next step.
int GetEnhanceEquipmentPrice(const EquipmentCollectData& item, const ConfigManager& configManager);

int GetSellPrice(const EquipmentConfigId& id, int enhanceLevel, const ConfigManager& configManager);
int GetSellPrice(const EquipmentCollectData& item, const ConfigManager& configManager);

// ---- as the player reads them ----

// Such a stat is a fraction, shown as a percentage.
bool IsScale(StatType type);
// How many decimals of a value count when two items are compared.
int GetTruncate(StatType type);
// Scales become percentages. What lies beyond the shown decimals is cut off.
float RoundStatValue(float value, StatType type);

}  // namespace EquipmentUtils
