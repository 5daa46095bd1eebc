/*
 * Turns rows of equipment looks, filled through Members, into texts and into lookups by slot,
 * rarity, id or category. OnMapValue must run once the tables are filled: it builds three maps,
 * and until then the searches that use them find nothing. dictEquipmentVisualInfos keeps pointers
 * into the tables, so changing a table afterwards can leave them dangling. The texts that depend
 * on the character pass through TextFor, which turns a missing one into a log entry and an empty
 * string.
 */
#include "game_data/config/equipment/equipment_visual_config.h"

#include "engine/json/member_list.h"
#include "foundation/dlog.h"

namespace JsonConfig::Model {
namespace {

// The pointer is null when nothing has filled it, as in the shared empty rows below. fieldName
// serves the log alone.
std::string TextFor(const CharacterId& characterId, const std::unique_ptr<ConfigWithCharacter>& texts,
                    std::string_view fieldName) {
  if (texts != nullptr) return texts->GetInfo(characterId);
  DLog::LogError(fmt::format("{} null", fieldName));
  return {};
}

}  // namespace

// The texts are the keys looked up in the data, so they must match its spelling, as with the
// capital C in visualUnCommonPath.
void EquipmentVisualAvailableInfo::Members(Engine::MemberList& members) {
  members("visualCategory", visualCategory);
  members("equipmentType", equipmentType);
  members("visualId", visualId);
  members("minRarity", minRarity);
  members("maxRarity", maxRarity);
  members("localizeName", localizeName);
  members("icon", icon);
  members("visualFolderParent", visualFolderParent);
  members("visualCommonPath", visualCommonPath);
  members("visualUnCommonPath", visualUnCommonPath);
  members("visualMagicPath", visualMagicPath);
  members("visualRarePath", visualRarePath);
  members("visualLegendaryPath", visualLegendaryPath);
  members("visualUltimatePath", visualUltimatePath);
}

std::string EquipmentVisualAvailableInfo::GetLocalizeName(const CharacterId& characterId) const {
  return TextFor(characterId, localizeName, "localizeName");
}

std::string EquipmentVisualAvailableInfo::GetIcon(const CharacterId& characterId) const {
  return TextFor(characterId, icon, "icon");
}

std::string EquipmentVisualAvailableInfo::GetFolderParent(const CharacterId& characterId) const {
  return TextFor(characterId, visualFolderParent, "visualFolderParent");
}

std::string EquipmentVisualAvailableInfo::GetVisualPath(const CharacterId& characterId, Rarity rarity) const {
  const std::string name = GetPrefabName(rarity);
  // Without a model no folder is asked for, so TextFor logs nothing. A name that contains "null"
  // counts as no model and comes back as it is. With the folder "Models/Helmets", the name
  // "Horned" gives "Models/Helmets/Horned".
  if (name.empty() || name.find("null") != std::string::npos) return name;
  return fmt::format("{}/{}", GetFolderParent(characterId), name);
}

std::string EquipmentVisualAvailableInfo::GetPrefabName(Rarity rarity) const {
  switch (rarity) {
    case Rarity::Common:
      return visualCommonPath;
    case Rarity::Uncommon:
      return visualUnCommonPath;
    case Rarity::Magic:
      return visualMagicPath;
    case Rarity::Rare:
      return visualRarePath;
    case Rarity::Legendary:
      return visualLegendaryPath;
    case Rarity::Ultimate:
      return visualUltimatePath;
  }
  return {};
}

void EquipmentDefaultVisualInfo::Members(Engine::MemberList& members) {
  members("visualFolderParent", visualFolderParent);
  members("path", path);
}

std::string EquipmentDefaultVisualInfo::GetVisualFolderParent(const CharacterId& characterId) const {
  return TextFor(characterId, visualFolderParent, "visualFolderParent");
}

std::string EquipmentDefaultVisualInfo::GetVisualPath(const CharacterId& characterId) const {
  return fmt::format("{}/{}", GetVisualFolderParent(characterId), path);
}

void EquipmentVisualConfig::Members(Engine::MemberList& members) {
  members("defaults", defaults);
  members("helmetAvailables", helmetAvailables);
  members("weaponAvailables", weaponAvailables);
  members("chestArmorAvailables", chestArmorAvailables);
  members("pantAvailables", pantAvailables);
  members("amuletAvailables", amuletAvailables);
  members("ringAvailables", ringAvailables);
  members("cosmeticHelmetAvailables", cosmeticHelmetAvailables);
  members("cosmeticWeaponAvailables", cosmeticWeaponAvailables);
  members("cosmeticChestArmorAvailables", cosmeticChestArmorAvailables);
  members("cosmeticWingAvailables", cosmeticWingAvailables);
  members("ancientAvailables", ancientAvailables);
}

// Of two looks with one id, the first counts: the plain ones come before the others.
void EquipmentVisualConfig::OnMapValue(const std::string&) {
  // The order of the tables decides which look AddToCaches keeps for an id, and the order of the
  // ids in each rarity's list. A new table must be named here to be found by id or rarity.
  for (const auto* const visuals :
       {&helmetAvailables, &chestArmorAvailables, &weaponAvailables, &pantAvailables, &amuletAvailables,
        &ringAvailables, &ancientAvailables, &cosmeticHelmetAvailables, &cosmeticChestArmorAvailables,
        &cosmeticWeaponAvailables, &cosmeticWingAvailables}) {
    AddToCaches(*visuals);
  }
  // Only cosmetic tables feed the rarity by category. A later row overwrites an earlier one with
  // the same slot and category: if two list "Dragon" with the maximum Rare and then Magic, Magic
  // stays.
  for (const auto* const visuals : {&cosmeticWeaponAvailables, &cosmeticHelmetAvailables,
                                    &cosmeticChestArmorAvailables, &cosmeticWingAvailables}) {
    for (const auto& [key, visual] : *visuals) {
      const EquipmentType type = visual.EquipmentType();
      for (const std::string& category : visual.visualCategory) {
        dictEquipmentVisualInfosRarity[{type, category}] = visual.MaxRarity();
      }
    }
  }
}

void EquipmentVisualConfig::AddToCaches(const VisualTable& visuals) {
  for (const auto& [key, visual] : visuals) {
    const EquipmentType type = visual.EquipmentType();
    const Rarity min = visual.MinRarity();
    const Rarity max = visual.MaxRarity();
    // Both bounds are included: equal bounds give one rarity, a minimum above the maximum gives
    // none. The comparison follows the order of the enum's values, so reordering them changes
    // which items get the look.
    for (const auto& [rarity, name] : ENUM_NAMES<Rarity>) {
      if (min <= rarity && rarity <= max) dictVisualIdAvailable[{type, rarity}].push_back(visual.visualId);
    }
    // try_emplace leaves an existing entry alone, while the lists above take the id again: a
    // repeated id can stand twice in a list but leads to one row.
    dictEquipmentVisualInfos.try_emplace({type, visual.visualId}, &visual);
  }
}

const EquipmentVisualConfig::VisualTable& EquipmentVisualConfig::GetAllEquipmentVisualAvailableInfos(
    EquipmentType equipmentType) const {
  switch (equipmentType) {
    case EquipmentType::Weapon:
      return weaponAvailables;
    case EquipmentType::Helmet:
      return helmetAvailables;
    case EquipmentType::ChestArmor:
      return chestArmorAvailables;
    case EquipmentType::Pant:
      return pantAvailables;
    case EquipmentType::Ring:
      return ringAvailables;
    case EquipmentType::Amulet:
      return amuletAvailables;
  }
  // Static, because the result is a reference and must outlive the call.
  static const VisualTable none;
  return none;
}

std::vector<int> EquipmentVisualConfig::GetListEquipmentVisualVailables(EquipmentType equipmentType,
                                                                        Rarity rarity) const {
  const auto found = dictVisualIdAvailable.find({equipmentType, rarity});
  return found == dictVisualIdAvailable.end() ? std::vector<int>() : found->second;
}

std::vector<const EquipmentVisualAvailableInfo*> EquipmentVisualConfig::GetAllEquipmentVisualHasFolderParent(
    std::string_view folderParent) const {
  std::vector<const EquipmentVisualAvailableInfo*> found;
  // Pants, amulets, rings and ancient looks are not searched. The table order sets the order of
  // the result, whose pointers lead into the tables.
  for (const auto* const visuals :
       {&helmetAvailables, &weaponAvailables, &chestArmorAvailables, &cosmeticWeaponAvailables,
        &cosmeticChestArmorAvailables, &cosmeticWingAvailables, &cosmeticHelmetAvailables}) {
    for (const auto& [key, visual] : *visuals) {
      if (visual.visualFolderParent == nullptr) continue;
      const auto folders = visual.visualFolderParent->GetAllConfig();
      // The whole folder text must match: "Models" does not find "Models/Helmets". A row is added
      // once, even if several of its entries name the folder.
      if (std::find(folders.begin(), folders.end(), folderParent) != folders.end()) found.push_back(&visual);
    }
  }
  return found;
}

const EquipmentVisualAvailableInfo& EquipmentVisualConfig::GetEquipmentVisualInfo(EquipmentType equipmentType,
                                                                                  int visualId) const {
  // Shared by all failed lookups. Its visualId is 0, so a caller that must tell a miss from a real
  // row should use TryGetEquipmentVisualInfo.
  static const EquipmentVisualAvailableInfo none;
  const EquipmentVisualAvailableInfo* const found = TryGetEquipmentVisualInfo(equipmentType, visualId);
  return found == nullptr ? none : *found;
}

const EquipmentDefaultVisualInfo& EquipmentVisualConfig::GetEquipmentDefaultVisualInfo(
    EquipmentType equipmentType) const {
  static const EquipmentDefaultVisualInfo none;
  // The rows are keyed by the enum's text, so a renamed slot needs the same change in the data.
  const EquipmentDefaultVisualInfo* const found = defaults.Find(EnumText(equipmentType));
  return found == nullptr ? none : *found;
}

const EquipmentVisualAvailableInfo* EquipmentVisualConfig::TryGetEquipmentVisualInfo(
    EquipmentType equipmentType, int visualId) const {
  const auto found = dictEquipmentVisualInfos.find({equipmentType, visualId});
  return found == dictEquipmentVisualInfos.end() ? nullptr : found->second;
}

std::optional<Rarity> EquipmentVisualConfig::GetMaxRarityOfItem(EquipmentType equipmentType,
                                                                const std::string& visualCategory) const {
  const auto found = dictEquipmentVisualInfosRarity.find({equipmentType, visualCategory});
  if (found == dictEquipmentVisualInfosRarity.end()) return std::nullopt;
  return found->second;
}

}  // namespace JsonConfig::Model
