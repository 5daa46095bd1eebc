/*
 * Builds a new hero from the start configuration, and can fill an inventory with weapons.
 * CreateCharacter makes the hero with a fresh world map, gives it blood and soul, then rolls an
 * item for each slot and puts it on. The extra items come last and stay unworn in the inventory.
 * Nothing here adds the hero to a profile or saves it; that is left to the caller.
 */
#include "game_data/profile/user_data_utils.h"

#include "foundation/time/time_utils.h"
#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "game_data/equipment/generation/random_equipment_with_enhance.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"

namespace {

using JsonConfig::Model::CharacterInitInfo;

// Every hero begins with what this group does.
const CharacterInitInfo& FindStart(const ConfigManager& configManager) {
  // This is not the groupId that CreateCharacter is given, which only goes into the hero itself.
  constexpr int GROUP = 1;
  const auto& config = configManager.GetConfig<JsonConfig::Model::CharacterInitConfig>();
  if (const CharacterInitInfo* const start = config.GetCharacterInitInfo(GROUP)) return *start;
  throw Engine::KeyNotFoundException("Nothing says what a new hero starts with");
}

// None when the configuration has no such equipment.
std::shared_ptr<EquipmentCollectData> AddRandomEquipment(MainCharacterData& hero, int randomEquipmentId,
                                                         const ConfigManager& configManager) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::RandomEquipmentConfig>();
  // An unknown id ends here, before anything is rolled, and the callers skip the null they get.
  if (config.FindRandomEquipmentInfo(randomEquipmentId) == nullptr) return nullptr;
  // Callers go on with the item that the inventory returns, not with the rolled one: it is the one
  // that has a collect id to be worn by.
  return hero.InventoryData().AddEquipment(
      DefaultGenerateEquipmentLogic().GenerateEquipment(randomEquipmentId, configManager));
}

}  // namespace

std::shared_ptr<MainCharacterData> UserDataUtils::CreateCharacter(int groupId, int subId,
                                                                  const ConfigManager& configManager) {
  const CharacterInitInfo& start = FindStart(configManager);
  auto hero = std::make_shared<MainCharacterData>(groupId, subId, TimeUtils::CurrentTimeInSecond(),
                                                  std::make_shared<WorldMapData>(configManager));
  hero->AddBlood(start.blood, AddReason::CharacterInit);
  hero->AddSoul(start.soul, AddReason::CharacterInit);
  for (const auto& [slot, name] : ENUM_NAMES<EquipmentType>) {
    // A slot whose id the configuration doesn't know is left empty; the hero is made all the same.
    const auto worn = AddRandomEquipment(*hero, start.GetRandomEquipmentId(slot), configManager);
    // Only the Pve preset is dressed. The item has to be in the inventory first, since the preset
    // notes nothing but its collect id.
    if (worn != nullptr) hero->PresetData(Preset::Pve).EquipEquipment(*worn);
  }
  for (const RandomEquipmentWithEnhance& extra : start.GetRandomEquipmentWithEnhances()) {
    const auto item = AddRandomEquipment(*hero, extra.randomEquipmentId, configManager);
    // The level is set after the item was added, so it only lasts if the inventory shares this
    // object.
    if (item != nullptr) item->SetEnhanceLevel(extra.enhanceLevel);
  }
  return hero;
}

void UserDataUtils::AddAllEquipment(const ConfigManager& configManager, MainCharacterData& hero) {
  const auto& config = configManager.GetConfig<JsonConfig::Model::EquipmentVisualConfig>();
  for (const auto& [key, look] : config.GetAllEquipmentVisualAvailableInfos(EquipmentType::Weapon)) {
    const auto highest = ParseEnum<Rarity>(look.maxRarity);
    // Both ends are included: a look whose rarities have the numbers 1 to 3 gives three weapons,
    // and one whose lowest is above its highest gives none. Adding 1 needs the rarities to be
    // numbered without gaps.
    for (auto rarity = ParseEnum<Rarity>(look.minRarity); rarity <= highest;
         rarity = static_cast<Rarity>(static_cast<int>(rarity) + 1)) {
      // The look's id doubles as the value of the main stat: look 12 gives a weapon with an attack
      // value of 12.
      const Stat mainStat(StatType::Atk, static_cast<float>(look.visualId));
      hero.InventoryData().AddEquipment(
          {EquipmentType::Weapon, rarity, Grade::One, mainStat, {}, look.visualId});
    }
  }
}
