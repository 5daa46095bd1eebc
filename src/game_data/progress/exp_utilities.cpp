/*
 * Looks up a character's highest level in the hero configuration and compares a level with it.
 */
#include "game_data/progress/exp_utilities.h"

#include "game_data/config/characters/hero_config.h"
#include "game_data/config/config_manager.h"

int ExpUtilities::GetMaxLevel(const ConfigManager& configManager, const CharacterId& characterId) {
  return configManager.GetConfig<JsonConfig::Model::HeroConfig>().FindMaxLevel(characterId).value_or(1);
}

bool ExpUtilities::IsMaxLevel(const ConfigManager& configManager, const CharacterId& characterId, int level) {
  // For a character that doesn't rise, level 1 already counts as the highest. The test is for
  // equality, so a level above the highest gives false.
  return level == GetMaxLevel(configManager, characterId);
}
