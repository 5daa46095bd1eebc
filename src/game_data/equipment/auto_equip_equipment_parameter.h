#pragma once

#include <memory>
#include <vector>

#include "game_data/equipment/equipment_collect_data.h"
#include "game_data/profile/character_stats.h"
#include "interface/popups/abs_show_popup_parameter.h"

class ConfigManager;
class MainCharacterData;

// Better items for several slots at once. The popup shows what they would change; if the player agrees, the
// same object puts them on.
class AbsAutoEquipEquipmentParameter : public AbsShowPopupParameter {
 public:
  virtual CharacterStats StatBefore() const = 0;
  virtual CharacterStats StatAfter() const = 0;
  virtual void Equip() = 0;
};

class AbsAutoEquipEquipmentToCharacterParameter final : public AbsAutoEquipEquipmentParameter {
 public:
  AbsAutoEquipEquipmentToCharacterParameter(std::vector<std::shared_ptr<EquipmentCollectData>> items,
                                            std::shared_ptr<MainCharacterData> hero,
                                            const ConfigManager& configManager);

  CharacterStats StatBefore() const override { return abilitiesBefore; }
  CharacterStats StatAfter() const override { return abilitiesAfter; }
  void Equip() override;

  std::vector<std::shared_ptr<EquipmentCollectData>> EquipmentCollectDatas;

 private:
  std::shared_ptr<MainCharacterData> mainCharacterData;
  CharacterStats abilitiesBefore;
  CharacterStats abilitiesAfter;
};
