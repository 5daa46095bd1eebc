/*
 * Turns an item the player has got into the icon, text and rarity of a popup, and shows them. The
 * parameter's constructor does all the lookups, so RewardPopup only copies finished values into
 * its widgets. Hide gives the parameter up and runs its onHide, which is how a caller learns that
 * the popup is closed and can show the next one.
 */
#include "meta_screens/rewards/reward_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/atlases.h"
#include "game_data/equipment/equipment_display.h"
#include "interface/layout/asset_paths.h"
#include "interface/layout/sprite_names.h"
#include "interface/texts/format_text.h"
#include "interface/texts/localization_text.h"

ShowRewardPopupParameter::ShowRewardPopupParameter(const ItemInfo& itemInfo, const CharacterId& characterId,
                                                   const ConfigManager& configManager,
                                                   std::function<void()> whenHidden)
    : onHide(std::move(whenHidden)) {
  // An item of another type matches no branch and leaves the icon name and description empty and
  // the atlas null.
  if (itemInfo.itemType == ItemType::Equipment) {
    // An equipment item must carry its config id, since value() is called on it unchecked.
    SetEquipment(itemInfo.equipmentConfigId.value(), characterId, configManager);
  } else if (itemInfo.itemType == ItemType::Blood) {
    SetCurrency(SpriteNames::ICON_BLOOD, LocalizationText::OBTAINED_BLOOD_NOTIFY(), itemInfo.value);
  } else if (itemInfo.itemType == ItemType::Soul) {
    SetCurrency(SpriteNames::ICON_SOUL, LocalizationText::OBTAINED_SOUL_NOTIFY(), itemInfo.value);
  }
}

void ShowRewardPopupParameter::SetEquipment(const EquipmentConfigId& item, const CharacterId& characterId,
                                            const ConfigManager& configManager) {
  iconName = EquipmentUtils::GetIconName(item, characterId, configManager);
  // The atlas is looked up by icon name, so iconName has to be set first; SetCurrency keeps the
  // same order.
  atlas = Utils::GetAtlas(iconName, AtlasNames::EQUIPMENT_ICON, nullptr);
  rarity = item.rarity;
  const std::string name = EquipmentUtils::GetName(item, characterId, configManager);
  // An item without a name still gets a full sentence, with UNKNOWN_NAME in the name's place.
  desc = EquipmentUtils::GetObtainedText(name.empty() ? EquipmentUtils::UNKNOWN_NAME : name, item.rarity);
}

void ShowRewardPopupParameter::SetCurrency(std::string_view icon, std::string_view text, int amount) {
  iconName = icon;
  atlas = Utils::GetAtlas(iconName, AtlasNames::ICON_ATLAS, nullptr);
  // The rarity isn't touched here, so a currency keeps the default, Common.
  desc = FormatText(text, amount);
}

ShowRewardPopupParameter& ShowRewardPopupParameter::DisableMask() {
  // Returning the object itself lets the call stand directly inside a Dispatch.
  enableMask = false;
  return *this;
}

void RewardPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn", btn);
  fields.Part("mask", mask);
  fields.Part("sp_border", sp_border);
  fields.Part("sp_bg", sp_bg);
  fields.Part("sp_rarity", sp_rarity);
  fields.Part("sp_icon", sp_icon);
  fields.Part("lb_name", lb_name);
  fields.Part("lb_desc", lb_desc);
}

void RewardPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn->click.Subscribe([this] { Hide(); });
}

// Each widget is written on every show, so nothing of the previous reward remains when the popup
// is used again.
void RewardPopup::OnShowPopup(const std::shared_ptr<ShowRewardPopupParameter>& shown) {
  parameter = shown;
  // The whole message, with the item's name in it, goes into lb_desc, so this label is kept blank.
  lb_name->text.clear();
  lb_desc->text = shown->desc;
  mask->SwitchOn(shown->enableMask);
  for (const auto& frame : {sp_border, sp_bg, sp_rarity}) frame->Object().SetActive(shown->enableBorder);
  EquipmentUtils::ShowSpRarity(*sp_rarity, shown->rarity);
  sp_icon->atlas = shown->atlas;
  sp_icon->spriteName = shown->iconName;
  // The size is taken from the sprite, so the atlas and the sprite name must both be in place by
  // now.
  sp_icon->TakeSpriteSize();
}

// With the parameter already taken, a second call finds null and doesn't run onHide again. The
// local pointer keeps the parameter, and with it the running callback, alive until onHide returns,
// even if that shows another reward and fills the field anew.
void RewardPopup::Hide() {
  AbsPopup::Hide();
  // Out of the way first: who hears it may show the next reward here.
  if (const auto hidden = std::exchange(parameter, nullptr)) hidden->onHide();
}

ShowRewardPopupCmd::ShowRewardPopupCmd() : ShowPopupCmd(AssetPaths::REWARD_POPUP, CameraGroup::UI_2) {}
