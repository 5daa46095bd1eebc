/*
 * Draws one item of the inventory list and opens the comparison when it is clicked. MapValue picks
 * the widgets out of the cell, OnFinishMapValue connects the button, and OnShow then fills the
 * widgets for an item. The item is kept in equipmentCollectData, which links what is drawn to what
 * a click sends.
 */
#include "meta_screens/equipment/equipment_inventory_item_view.h"

#include "engine/ui/controls/button.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/equipment/equipment_display.h"
#include "interface/texts/hud_config.h"

void EquipmentInventoryItemView::Inject(Engine::Injector& inject) {
  inject(showEquipmentComparePopupSignal);
  inject(mainCharacterData);
  inject(configManager);
}

void EquipmentInventoryItemView::MapValue(ItemCacheObj& cell) {
  lb_name = cell.Take<Engine::Label>(PropertyKey::LbName);
  lb_enhance = cell.Take<Engine::Label>(PropertyKey::LbEnhance);
  lb_grade = cell.Take<Engine::Label>(PropertyKey::LbGrade);
  sp_icon = cell.Take<Engine::Sprite>(PropertyKey::SpIcon);
  sp_bgName = cell.Take<Engine::Sprite>(PropertyKey::SpBgNameRarity);
  sp_bg = cell.Take<Engine::Sprite>(PropertyKey::SpBgRarity);
  sp_boder = cell.Take<Engine::Sprite>(PropertyKey::SpBorderRarity);
  sp_arrow = cell.Take<Engine::Sprite>(PropertyKey::SpArrow);
}

void EquipmentInventoryItemView::OnFinishMapValue() {
  // The handler reads equipmentCollectData at the time of the click, so it follows whichever item
  // OnShow set last and needs no new subscription per item.
  Object().Require<Engine::Button>().click.Subscribe([this] { OnClickEquipment(); });
}

void EquipmentInventoryItemView::OnShow(const std::shared_ptr<ICollectData>& item) {
  // The cast gives null for any other kind of ICollectData and the next line dereferences it, so
  // this view may only be given equipment.
  equipmentCollectData = std::dynamic_pointer_cast<EquipmentCollectData>(item);
  const EquipmentConfigId& id = equipmentCollectData->EquipmentConfigId();
  ShowLook(id);
  EquipmentUtils::ShowLbGrade(*lb_grade, id.grade);
  EquipmentUtils::ShowLbEnhance(*lb_enhance, equipmentCollectData->EnhanceLevel());
  EquipmentUtils::ShowSpRarity(*sp_bg, id.rarity);
  EquipmentUtils::ShowBgNameRarity(*sp_bgName, id.rarity);
  EquipmentUtils::ShowBorderRarity(*sp_boder, id.rarity);
  EquipmentUtils::ShowSpArrow(sp_arrow.Get(), *equipmentCollectData, *mainCharacterData, *configManager);
}

void EquipmentInventoryItemView::ShowLook(const EquipmentConfigId& item) {
  const auto& looks = configManager->GetConfig<JsonConfig::Model::EquipmentVisualConfig>();
  // Without visual info for this type and visual id, the name falls back to UNKNOWN_NAME, in the
  // colour of the rarity if a style exists for it.
  if (looks.TryGetEquipmentVisualInfo(item.equipmentType, item.visualId) == nullptr) {
    const HUDTextInfo* const style = EquipmentUtils::GetHudConfigForRarity(item.rarity);
    if (style != nullptr) lb_name->color = style->color;
    lb_name->text = EquipmentUtils::UNKNOWN_NAME;
    return;
  }
  // Name and icon are looked up for the hero's character, not for the item alone.
  const CharacterId wearer = MiscExtension::CharacterId(*mainCharacterData);
  EquipmentUtils::ShowLbName(*lb_name, item, wearer, *configManager);
  EquipmentUtils::ShowIcon(*sp_icon, item, wearer, *configManager);
}

void EquipmentInventoryItemView::OnClickEquipment() const {
  // The listed item goes second and the first place stays empty, the reverse of a click on a worn
  // slot, which fills the first and leaves the second null.
  showEquipmentComparePopupSignal->Dispatch({nullptr, equipmentCollectData, mainCharacterData});
}
