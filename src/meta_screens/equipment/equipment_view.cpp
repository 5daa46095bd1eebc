/*
 * Draws one equipment slot, either with an item or empty, and reports taps on it. Both states
 * reuse the same sprites and labels, so each has to undo what the other changed.
 */
#include "meta_screens/equipment/equipment_view.h"

#include "engine/scene/field_list.h"
#include "foundation/identifiers/character_id.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/equipment/equipment_display.h"

void EquipmentView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_grade", lb_grade);
  fields.Part("lb_enhanceLevel", lb_enhanceLevel);
  fields.Part("sp_icon", sp_icon);
  fields.Part("border_rarity", border_rarity);
  fields.Part("sp_rarity", sp_rarity);
}

void EquipmentView::OnCreated() {
  View::OnCreated();
  // Kept from the layout before any item is drawn, so that ShowEmpty can put it back.
  emptyAtlas = sp_icon->atlas;
  Object().Require<Engine::Button>().click.Subscribe([this] { onClick.Raise(*this); });
}

void EquipmentView::Show(const EquipmentCollectData& equipment, const CharacterId& characterId) {
  // The item and the hero's id are captured by copy, because the callback may run after the
  // caller's references are gone.
  MiscExtension::WaitUntilFinshRegister(*this, [this, equipment, characterId] {
    const EquipmentConfigId& item = equipment.EquipmentConfigId();
    // ShowEmpty switches this label off. The enhance label is only cleared there, so new text is
    // enough for it.
    lb_grade->Object().SetActive(true);
    EquipmentUtils::ShowLbGrade(*lb_grade, item.grade);
    EquipmentUtils::ShowLbEnhance(*lb_enhanceLevel, equipment.EnhanceLevel());
    EquipmentUtils::ShowIcon(*sp_icon, item, characterId, *configManager);
    sp_icon->size = {96, 96};
    ShowRarity(item.rarity);
  });
}

void EquipmentView::ShowEmpty(EquipmentType equipmentType) {
  lb_grade->Object().SetActive(false);
  lb_enhanceLevel->text.clear();
  EquipmentUtils::ShowIconSlot(*sp_icon, equipmentType);
  sp_icon->atlas = emptyAtlas;
  // Comes last, since the size depends on the sprite and the atlas set just above. It also
  // replaces the fixed 96 by 96 of an item's icon.
  sp_icon->TakeSpriteSize();
  ShowRarity(Rarity::Common);
}

void EquipmentView::ShowRarity(Rarity rarity) {
  EquipmentUtils::ShowSpRarity(*sp_rarity, rarity);
  EquipmentUtils::ShowBorderRarity(*border_rarity, rarity);
}
