/*
 * Works out a character's stats from the configuration and its equipment, anew on each call.
 * GetTotalStat hands the hero's level to GetTotalStatSpecificLevel, which starts from
 * GetStatBaseAndLevel and adds GetEquipmentStat for the item in each slot. GetEquipmentsStat sums
 * a plain list instead, without regard to slots, so two weapons in it both count.
 */
#include "game_data/profile/stat_utils.h"

#include "foundation/text/integer_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"

namespace StatUtils {

CharacterStats GetStatBaseAndLevel(const CharacterId& characterId, int level, Difficulty difficulty,
                                   const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  const auto& basic = config.FindBasicStats(characterId);
  const auto& ofLevel = config.FindLevelBasedStats(difficulty, characterId, level);
  CharacterStats stats;
  // Aether and the critical values come from the basic entry and are the same at each level and
  // difficulty; attack, defence and health come from the entry for the level.
  stats.AetherCapacity.value = static_cast<float>(basic.aether);
  stats.CriticalDamageScale.value = static_cast<float>(basic.critDmgScale);
  stats.CriticalChanceScale.value = static_cast<float>(basic.critChanceScale);
  stats.Attack.baseFlat = static_cast<float>(ofLevel.atk);
  stats.Def.baseFlat = static_cast<float>(ofLevel.def);
  stats.Hp.baseFlat = static_cast<float>(ofLevel.hp);
  return stats;
}

CharacterStats GetEquipmentStat(const EquipmentCollectData& item, const ConfigManager& configManager) {
  const EquipmentConfigId& id = item.EquipmentConfigId();
  CharacterStats stats;
  const StatType mainStat = id.mainStat.StatType();
  // A main stat can only be attack, defence or health. One item with another makes the whole sum
  // fail, as nothing here catches the exception. Bonus stats aren't held to these three.
  if (mainStat != StatType::Atk && mainStat != StatType::Def && mainStat != StatType::Hp) {
    throw Engine::Exception(fmt::format("Undifined combineStat for {}", EnumText(mainStat)));
  }
  EquipmentStat::Of(mainStat).place.raise(stats, EquipmentUtils::GetMainStatFinal(item, configManager));
  for (const Stat& bonus : id.bonusStats) {
    EquipmentStat::Of(bonus.StatType())
        .place.raise(stats, EquipmentUtils::GetBonusStatValue(bonus, id.rarity, configManager));
  }
  return stats;
}

CharacterStats GetEquipmentsStat(const EquipmentList& items, const ConfigManager& configManager) {
  CharacterStats stats;
  // The list must not hold null: its items are dereferenced unchecked, here and in
  // GetTotalStatSpecificLevel.
  for (const auto& item : items) stats += GetEquipmentStat(*item, configManager);
  return stats;
}

CharacterStats GetTotalStat(const MainCharacterData& hero, const ConfigManager& configManager) {
  // The hero's level has a fraction for the way to the next one, but the configuration is asked
  // for whole levels.
  return GetTotalStatSpecificLevel(hero, configManager, IntegerExtension::ToInt(hero.GetLevel()));
}

CharacterStats GetTotalStatSpecificLevel(const MainCharacterData& hero, const ConfigManager& configManager,
                                         int level, const EquipmentList& items) {
  // A hero's own stats are looked up under Normal, whatever difficulty is being played.
  CharacterStats stats =
      GetStatBaseAndLevel(MiscExtension::CharacterId(hero), level, Difficulty::Normal, configManager);
  // Going through the slots rather than the items makes each slot count once. With the weapons A
  // and B in the list and C worn, A is added and B and C are not; a slot that the list leaves out
  // falls back to what is worn there.
  for (const auto& [slot, name] : ENUM_NAMES<EquipmentType>) {
    const auto replacement = std::find_if(items.begin(), items.end(), [type = slot](const auto& item) {
      return item->EquipmentConfigId().equipmentType == type;
    });
    const auto item =
        replacement != items.end() ? *replacement : EquipmentUtils::GetEquippedEquipment(hero, slot);
    if (item != nullptr) stats += GetEquipmentStat(*item, configManager);
  }
  return stats;
}

std::string GetStatText(const CombineStat& stat) {
  return IntegerExtension::ToNumberQuantityFormat(IntegerExtension::ToInt(stat.GetFinalValue()));
}

}  // namespace StatUtils
