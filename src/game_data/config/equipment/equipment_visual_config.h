#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/text/choice.h"
#include "game_data/config/characters/config_with_character.h"
#include "game_data/config/config.h"
#include "game_data/equipment/equipment_types.h"

namespace JsonConfig::Model {

// A look that items of one slot can have.
struct EquipmentVisualAvailableInfo {
  std::vector<std::string> visualCategory;
  Choice<::EquipmentType> equipmentType;
  int visualId = 0;          // unique within its slot
  Choice<Rarity> minRarity;  // the rarities that can have this look
  Choice<Rarity> maxRarity;
  std::unique_ptr<ConfigWithCharacter> localizeName;  // the term of its name
  std::unique_ptr<ConfigWithCharacter> icon;
  std::unique_ptr<ConfigWithCharacter> visualFolderParent;  // where its models lie

  // The model of each rarity.
  std::string visualCommonPath;
  std::string visualUnCommonPath;
  std::string visualMagicPath;
  std::string visualRarePath;
  std::string visualLegendaryPath;
  std::string visualUltimatePath;

  void Members(Engine::MemberList& members);

  // Each fails for a text that names no member.
  ::EquipmentType EquipmentType() const { return ParseEnum<::EquipmentType>(equipmentType); }
  Rarity MinRarity() const { return ParseEnum<Rarity>(minRarity); }
  Rarity MaxRarity() const { return ParseEnum<Rarity>(maxRarity); }

  // What the row doesn't have for the character is logged and left empty.
  std::string GetLocalizeName(const CharacterId& characterId) const;
  std::string GetIcon(const CharacterId& characterId) const;
  std::string GetFolderParent(const CharacterId& characterId) const;
  // The resource path of the model; without a folder when there is no model.
  std::string GetVisualPath(const CharacterId& characterId, Rarity rarity) const;
  std::string GetPrefabName(Rarity rarity) const;
};

// The look of a slot with nothing in it.
struct EquipmentDefaultVisualInfo {
  std::unique_ptr<ConfigWithCharacter> visualFolderParent;
  std::string path;  // the model's name in that folder

  void Members(Engine::MemberList& members);

  std::string GetVisualFolderParent(const CharacterId& characterId) const;
  std::string GetVisualPath(const CharacterId& characterId) const;
};

class EquipmentVisualConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.EquipmentVisualConfig";
  using VisualTable = ConfigTable<EquipmentVisualAvailableInfo>;

  ConfigTable<EquipmentDefaultVisualInfo> defaults;  // by EquipmentType
  VisualTable helmetAvailables;
  VisualTable weaponAvailables;
  VisualTable chestArmorAvailables;
  VisualTable pantAvailables;
  VisualTable amuletAvailables;
  VisualTable ringAvailables;
  VisualTable cosmeticHelmetAvailables;
  VisualTable cosmeticWeaponAvailables;
  VisualTable cosmeticChestArmorAvailables;
  VisualTable cosmeticWingAvailables;
  VisualTable ancientAvailables;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  // Plain looks only, neither cosmetic nor ancient.
  const VisualTable& GetAllEquipmentVisualAvailableInfos(EquipmentType equipmentType) const;
  // The ids of all looks that such an item can have.
  std::vector<int> GetListEquipmentVisualVailables(EquipmentType equipmentType, Rarity rarity) const;
  std::vector<const EquipmentVisualAvailableInfo*> GetAllEquipmentVisualHasFolderParent(
      std::string_view folderParent) const;

  // These two give an empty row when there is none.
  const EquipmentVisualAvailableInfo& GetEquipmentVisualInfo(EquipmentType equipmentType, int visualId) const;
  const EquipmentDefaultVisualInfo& GetEquipmentDefaultVisualInfo(EquipmentType equipmentType) const;
  const EquipmentVisualAvailableInfo* TryGetEquipmentVisualInfo(EquipmentType equipmentType,
                                                                int visualId) const;

  // Of the cosmetic looks of that category.
  std::optional<Rarity> GetMaxRarityOfItem(EquipmentType equipmentType,
                                           const std::string& visualCategory) const;

 private:
  void AddToCaches(const VisualTable& visuals);

  std::map<std::pair<EquipmentType, Rarity>, std::vector<int>> dictVisualIdAvailable;
  std::map<std::pair<EquipmentType, int>, const EquipmentVisualAvailableInfo*> dictEquipmentVisualInfos;
  std::map<std::pair<EquipmentType, std::string>, Rarity> dictEquipmentVisualInfosRarity;
};

}  // namespace JsonConfig::Model
