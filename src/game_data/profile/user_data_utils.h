#pragma once

#include <memory>

class ConfigManager;
class MainCharacterData;

namespace UserDataUtils {

// A new hero with what the configuration gives it to begin with. Fails when that can't be rolled.
std::shared_ptr<MainCharacterData> CreateCharacter(int groupId, int subId,
                                                   const ConfigManager& configManager);

// For developers: a weapon of every look and rarity.
void AddAllEquipment(const ConfigManager& configManager, MainCharacterData& hero);

}  // namespace UserDataUtils
