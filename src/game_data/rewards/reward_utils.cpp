/*
 * Fills the widgets of a reward cell from one ItemInfo. Whether the item has an equipment id
 * decides the path: equipment is drawn through EquipmentUtils, anything else as a currency by its
 * item type. ShowIcon and ShowName serve the currency path and can also be called on single
 * widgets outside a cell.
 */
#include "game_data/rewards/reward_utils.h"

#include "foundation/loading/atlases.h"
#include "foundation/text/integer_extension.h"
#include "game_data/equipment/equipment_display.h"
#include "interface/layout/sprite_names.h"
#include "interface/texts/localization_text.h"

namespace RewardUtils {
namespace {

void ShowRarity(Rarity rarity, const RewardCell& cell) {
  EquipmentUtils::ShowSpRarity(cell.sp_rarity, rarity);
  EquipmentUtils::ShowBgNameRarity(cell.bgNameRarity, rarity);
  EquipmentUtils::ShowBorderRarity(cell.border_rarity, rarity);
}

void ShowEquipment(const EquipmentConfigId& item, const CharacterId& characterId,
                   const ConfigManager& configManager, const RewardCell& cell) {
  // The reward is described by a configuration id, which is shown here as not yet enhanced.
  constexpr int NOT_ENHANCED = 0;
  EquipmentUtils::ShowLbName(cell.lb_name, item, characterId, configManager);
  // This must follow ShowLbName, as it looks at the text that call has left in the label.
  if (cell.lb_name.text.empty()) cell.lb_name.text = EquipmentUtils::UNKNOWN_NAME;
  EquipmentUtils::ShowLbGrade(cell.lb_grade, item.grade);
  EquipmentUtils::ShowLbEnhance(cell.lb_enhance, NOT_ENHANCED);
  EquipmentUtils::ShowIcon(cell.sp_icon, item, characterId, configManager);
  ShowRarity(item.rarity, cell);
}

void ShowCurrency(const ItemInfo& itemInfo, const RewardCell& cell) {
  ShowIcon(itemInfo.itemType, cell.sp_icon);
  ShowName(itemInfo.itemType, cell.lb_name);
  // A currency is drawn with the common look. Setting it also replaces the rarity pictures of an
  // equipment shown earlier in the same cell.
  ShowRarity(Rarity::Common, cell);
  if (itemInfo.itemType == ItemType::Blood || itemInfo.itemType == ItemType::Soul) {
    // The number shown is the amount in value, not the item's quantity.
    cell.lb_quantity.text = IntegerExtension::ToNumberQuantityFormat(itemInfo.value);
  }
}

}  // namespace

void ShowReward(const ItemInfo& itemInfo, const CharacterId& characterId, const ConfigManager& configManager,
                const RewardCell& cell) {
  const bool isEquipment = itemInfo.equipmentConfigId.has_value();
  // Each label is switched on or off on every call, so a cell can be filled again with the other
  // kind of reward.
  cell.lb_grade.Object().SetActive(isEquipment);
  cell.lb_enhance.Object().SetActive(isEquipment);
  cell.lb_quantity.Object().SetActive(!isEquipment);
  if (isEquipment) {
    ShowEquipment(*itemInfo.equipmentConfigId, characterId, configManager, cell);
  } else {
    ShowCurrency(itemInfo, cell);
  }
}

void ShowIcon(ItemType itemType, Engine::Sprite& sp_icon) {
  sp_icon.spriteName = itemType == ItemType::Blood  ? SpriteNames::ICON_BLOOD
                       : itemType == ItemType::Soul ? SpriteNames::ICON_SOUL
                                                    : "";
  // The sprite name has to be set first, because the atlas is looked up by it. The size is taken
  // last, when both name and atlas are in place.
  sp_icon.atlas = Utils::GetAtlas(sp_icon.spriteName, AtlasNames::ICON_ATLAS, sp_icon.atlas);
  sp_icon.TakeSpriteSize();
}

void ShowName(ItemType itemType, Engine::Label& lb_name) {
  lb_name.text = itemType == ItemType::Blood  ? LocalizationText::BLOOD()
                 : itemType == ItemType::Soul ? LocalizationText::SOUL()
                                              : "";
}

}  // namespace RewardUtils
