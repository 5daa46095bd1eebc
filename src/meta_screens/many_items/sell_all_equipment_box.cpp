/*
 * Keeps a box's flag and its tick sprite in step, and tells subscribers the box's kind when a
 * click turns it. Init must have set the kind before the first click, since the events carry it.
 */
#include "meta_screens/many_items/sell_all_equipment_box.h"

#include "engine/scene/field_list.h"
#include "game_data/equipment/equipment_display.h"

namespace {

void ShowKind(Engine::Label& label, EquipmentCombinedType type) {
  EquipmentUtils::ShowLbCombinedType(label, type);
}
void ShowKind(Engine::Label& label, Rarity rarity) { EquipmentUtils::ShowLbRarity(label, rarity); }

}  // namespace

template <class Kind>
void SellAllEquipmentBox<Kind>::Fields(Engine::FieldList& fields) {
  fields.Part("lb_title", lb_title);
  fields.Part("sp_tick", sp_tick);
  fields.Part("btn_hitBox", btn_hitBox);
}

template <class Kind>
void SellAllEquipmentBox<Kind>::OnCreated() {
  btn_hitBox->click.Subscribe([this] { ClickObject(); });
  ActiveSpriteTick(false);
}

template <class Kind>
void SellAllEquipmentBox<Kind>::Init(Kind ofItems) {
  kind = ofItems;
  ShowKind(*lb_title, kind);
}

template <class Kind>
void SellAllEquipmentBox<Kind>::ClickObject() {
  // Turned before the event goes out, so a subscriber that asks IsTick gets the new state.
  isTick = !isTick;
  ActiveSpriteTick(isTick);
  (isTick ? onTickBox : onUnTickBox).Raise(kind);
}

template <class Kind>
void SellAllEquipmentBox<Kind>::Clear() {
  // Raises no event, so whoever records the ticks must reset that record too.
  isTick = false;
  ActiveSpriteTick(false);
}

template <class Kind>
void SellAllEquipmentBox<Kind>::ActiveSpriteTick(bool active) {
  sp_tick->Object().SetActive(active);
}

// The template's bodies are only here, so a box for another kind needs its own line, or it won't
// link.
template class SellAllEquipmentBox<EquipmentCombinedType>;
template class SellAllEquipmentBox<Rarity>;
