#pragma once

class CharacterId;
class ConfigManager;

namespace ExpUtilities {

// 1 for characters that don't rise in level.
int GetMaxLevel(const ConfigManager& configManager, const CharacterId& characterId);
bool IsMaxLevel(const ConfigManager& configManager, const CharacterId& characterId, int level);

}  // namespace ExpUtilities
