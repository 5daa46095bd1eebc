#pragma once

#include <memory>
#include <vector>

#include "app_shell/ui/abs_show_popup_parameter.h"
#include "game_data/equipment/equipment_collect_data.h"
#include "game_data/profile/character_stats.h"

class ConfigManager;
class MainCharacterData;

// Better items for several slots at once. The popup shows what they would change; if the player agrees, the
// same object puts them on.
class AbsAutoEquipEquipmentParameter : public AbsShowPopupParameter {
 public:
  virtual EntrySystem::CharacterStats StatBefore() const = 0;
  virtual EntrySystem::CharacterStats StatAfter() const = 0;
  virtual void Equip() = 0;
};

class AbsAutoEquipEquipmentToCharacterParameter final : public AbsAutoEquipEquipmentParameter {
 public:
  AbsAutoEquipEquipmentToCharacterParameter(std::vector<std::shared_ptr<EquipmentCollectData>> items,
                                            std::shared_ptr<MainCharacterData> hero,
                                            const ConfigManager& configManager);

  EntrySystem::CharacterStats StatBefore() const override { return abilitiesBefore; }
  EntrySystem::CharacterStats StatAfter() const override { return abilitiesAfter; }
  void Equip() override;

  std::vector<std::shared_ptr<EquipmentCollectData>> EquipmentCollectDatas;

 private:
  std::shared_ptr<MainCharacterData> mainCharacterData;
  EntrySystem::CharacterStats abilitiesBefore;
  EntrySystem::CharacterStats abilitiesAfter;
};
