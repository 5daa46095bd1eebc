#pragma once

#include <vector>

#include "game_data/config/weighted_rate.h"
#include "game_data/equipment/equipment_config_id.h"

class ConfigManager;

// Rolls new items.
class IGenerateEquipmentLogic {
 public:
  virtual ~IGenerateEquipmentLogic() = default;

  // By the rates that the configuration has under the id.
  virtual EquipmentConfigId GenerateEquipment(int randomEquipmentId,
                                              const ConfigManager& configManager) const = 0;
  virtual EquipmentConfigId GenerateEquipment(const std::vector<EquipmentTypeRate>& equipmentTypeRates,
                                              const std::vector<RarityRate>& rarityRates,
                                              const std::vector<GradeRate>& gradeRates,
                                              const ConfigManager& configManager) const = 0;
};

class DefaultGenerateEquipmentLogic final : public IGenerateEquipmentLogic {
 public:
  EquipmentConfigId GenerateEquipment(int randomEquipmentId,
                                      const ConfigManager& configManager) const override;
  EquipmentConfigId GenerateEquipment(const std::vector<EquipmentTypeRate>& equipmentTypeRates,
                                      const std::vector<RarityRate>& rarityRates,
                                      const std::vector<GradeRate>& gradeRates,
                                      const ConfigManager& configManager) const override;
};

// Looks that are wanted for the items of a slot, the most wanted one first.
struct VisualIdPrefer {
  EquipmentType equipmentType;
  std::vector<int> visualIds;
};

namespace EquipmentUtils {

// A look that such an item can have, or 1 when there is none. Chance decides, unless one of them is
// preferred: that one is taken, and leaves the list.
int GenerateVisualId(EquipmentType type, Rarity rarity, const ConfigManager& configManager,
                     std::vector<VisualIdPrefer>* prefers = nullptr);
int GenerateVisualId(const EquipmentConfigId& item, const ConfigManager& configManager,
                     std::vector<VisualIdPrefer>* prefers = nullptr);

}  // namespace EquipmentUtils
