/*
 * Works out a hero's total stats without and with a set of items in the constructor, for
 * comparison, and puts the items on the PvE preset when Equip is called.
 */
#include "game_data/equipment/auto_equip_equipment_parameter.h"

#include "foundation/text/integer_extension.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/stat_utils.h"

AbsAutoEquipEquipmentToCharacterParameter::AbsAutoEquipEquipmentToCharacterParameter(
    std::vector<std::shared_ptr<EquipmentCollectData>> items, std::shared_ptr<MainCharacterData> hero,
    const ConfigManager& configManager)
    : EquipmentCollectDatas(std::move(items)), mainCharacterData(std::move(hero)) {
  // Both totals use this one level, so it can't cause a difference between them. The parameters
  // items and hero are already moved from, so only the members may be read here.
  const int level = IntegerExtension::ToInt(mainCharacterData->GetLevel());
  abilitiesBefore = StatUtils::GetTotalStatSpecificLevel(*mainCharacterData, configManager, level);
  abilitiesAfter =
      StatUtils::GetTotalStatSpecificLevel(*mainCharacterData, configManager, level, EquipmentCollectDatas);
}

void AbsAutoEquipEquipmentToCharacterParameter::Equip() {
  auto& worn = mainCharacterData->PresetData(Preset::Pve);
  for (const auto& item : EquipmentCollectDatas) worn.EquipEquipment(*item);
}
