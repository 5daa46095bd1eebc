#include "game_data/profile/stat_utils.h"

#include "foundation/text/integer_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"

namespace StatUtils {
namespace {

float& MainStatOf(CharacterStats& stats, StatType type) {
  switch (type) {
    case StatType::Atk:
      return stats.Attack.bonusFlat;
    case StatType::Def:
      return stats.Def.bonusFlat;
    case StatType::Hp:
      return stats.Hp.bonusFlat;
    default:
      throw Engine::Exception(fmt::format("Undifined combineStat for {}", EnumText(type)));
  }
}

float& BonusStatOf(CharacterStats& stats, StatType type) {
  switch (type) {
    case StatType::Atk:
    case StatType::Def:
    case StatType::Hp:
      return MainStatOf(stats, type);
    case StatType::AtkScale:
      return stats.Attack.bonusScale;
    case StatType::DefScale:
      return stats.Def.bonusScale;
    case StatType::HpScale:
      return stats.Hp.bonusScale;
    case StatType::DamageReductionScale:
      return stats.DamageReductionScale.value;
    case StatType::CriticalDmgScale:
      return stats.CriticalDamageScale.value;
    case StatType::CriticalChanceScale:
      return stats.CriticalChanceScale.value;
    case StatType::CriticalDmgResistScale:
      return stats.CriticalDmgResistScale.value;
    case StatType::CDReductionScale:
      return stats.CDReductionScale.value;
    case StatType::DamageUpScale:
      return stats.DamageUpScale.value;
    case StatType::PvEDamageScale:
      return stats.PvEDamageScale.value;
    case StatType::PvPDamageScale:
      return stats.PvPDamageScale.value;
    case StatType::PvEResistScale:
      return stats.PvEResistScale.value;
    case StatType::PvPResistScale:
      return stats.PvPResistScale.value;
    case StatType::SkillScale:
      return stats.SkillScale.value;
    case StatType::SkillResistScale:
      return stats.SkillResistScale.value;
    case StatType::PiercingScale:
      return stats.PiercingScale.value;
    case StatType::Piercing:
      return stats.PiercingFlat.value;
    case StatType::Aether:
      return stats.AetherCapacity.value;
    case StatType::PowerUpDropRate:
      return stats.PowerUpDropRate.value;
    case StatType::ItemDropRate:
      return stats.ItemDropRate.value;
    case StatType::ExpBonus:
      return stats.ExpBonus.value;
    case StatType::BloodShardBonus:
      return stats.BloodShardBonus.value;
  }
  throw Engine::ArgumentException(fmt::format("No stat has the number {}", static_cast<int>(type)));
}

}  // namespace

CharacterStats GetStatBaseAndLevel(const CharacterId& characterId, int level, Difficulty difficulty,
                                   const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
  const auto& basic = config.FindBasicStats(characterId);
  const auto& ofLevel = config.FindLevelBasedStats(difficulty, characterId, level);
  CharacterStats stats;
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
  float& mainStat = MainStatOf(stats, id.mainStat.StatType());
  mainStat += EquipmentUtils::GetMainStatFinal(item, configManager);
  for (const Stat& bonus : id.bonusStats) {
    BonusStatOf(stats, bonus.StatType()) +=
        EquipmentUtils::GetBonusStatValue(bonus, id.rarity, configManager);
  }
  return stats;
}

CharacterStats GetEquipmentsStat(const EquipmentList& items, const ConfigManager& configManager) {
  CharacterStats stats;
  for (const auto& item : items) stats += GetEquipmentStat(*item, configManager);
  return stats;
}

CharacterStats GetTotalStat(const MainCharacterData& hero, const ConfigManager& configManager) {
  return GetTotalStatSpecificLevel(hero, configManager, IntegerExtension::ToInt(hero.GetLevel()));
}

CharacterStats GetTotalStatSpecificLevel(const MainCharacterData& hero, const ConfigManager& configManager,
                                         int level, const EquipmentList& items) {
  CharacterStats stats =
      GetStatBaseAndLevel(MiscExtension::CharacterId(hero), level, Difficulty::Normal, configManager);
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
