#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game_data/config/dungeons/difficulty.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "game_data/profile/character_stats.h"

class CharacterId;
class ConfigManager;
class MainCharacterData;

// What depends on a character fails when the configuration has nothing for the character, the level or an
// item.
namespace StatUtils {

using EquipmentList = std::vector<std::shared_ptr<EquipmentCollectData>>;

// Of a character that wears nothing.
CharacterStats GetStatBaseAndLevel(const CharacterId& characterId, int level, Difficulty difficulty,
                                   const ConfigManager& configManager);

// What items add.
CharacterStats GetEquipmentStat(const EquipmentCollectData& item, const ConfigManager& configManager);
CharacterStats GetEquipmentsStat(const EquipmentList& items, const ConfigManager& configManager);

// Of the hero with what it wears.
CharacterStats GetTotalStat(const MainCharacterData& hero, const ConfigManager& configManager);
// As if it had the level, and wore the items in place of those in their slots. The first for a slot counts.
CharacterStats GetTotalStatSpecificLevel(const MainCharacterData& hero, const ConfigManager& configManager,
                                         int level, const EquipmentList& items = {});

// How the screens show a stat: 1,234.
std::string GetStatText(const CombineStat& stat);

}  // namespace StatUtils
