/*
 * Fits the buttons of a card to an item and a hero. Init stores both, lets IsValid decide whether
 * the button is there, and has OnInit write the price. A click sends the signal with the item that
 * was stored last.
 */
#include "meta_screens/item_cards/equipment_buttons.h"

#include "engine/scene/field_list.h"
#include "engine/ui/controls/button.h"
#include "foundation/text/integer_extension.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/equipment/equipment_values.h"

void AbsEquipmentButtonView::Fields(Engine::FieldList& fields) { fields("lb_value", lb_value); }

void AbsEquipmentButtonView::OnCreated() {
  View::OnCreated();
  // Subscribed once, not in Init, which runs for each item shown and would add one more call per
  // click.
  Object().Require<Engine::Button>().click.Subscribe([this] { OnClickButton(); });
}

void AbsEquipmentButtonView::Init(std::shared_ptr<EquipmentCollectData> item,
                                  std::shared_ptr<MainCharacterData> hero) {
  equipmentCollectData = std::move(item);
  mainCharacterData = std::move(hero);
  // IsValid reads the two members, so they are set before.
  Object().SetActive(IsValid());
  // Runs for a hidden button too, so the enhance price is looked up even at the highest level.
  OnInit();
}

bool EnhanceEquipmentButton::IsValid() const {
  return !EquipmentUtils::IsMaxEnhanceLevel(*equipmentCollectData, *configManager);
}

void EnhanceEquipmentButton::OnInit() {
  const int price = EquipmentUtils::GetEnhanceEquipmentPrice(*equipmentCollectData, *configManager);
  lb_value->text = "-" + IntegerExtension::ToNumberQuantityFormat(price);
}

bool SellEquipmentButton::IsValid() const {
  return !EquipmentUtils::IsEquipEquipment(*equipmentCollectData, *mainCharacterData);
}

void SellEquipmentButton::OnInit() {
  const int price = EquipmentUtils::GetSellPrice(*equipmentCollectData, *configManager);
  lb_value->text = "+" + IntegerExtension::ToNumberQuantityFormat(price);
}

// The same test as for selling and the reverse of that for unequipping: an item that is worn can
// be taken off, but neither sold nor put on.
bool EquipEquipmentButton::IsValid() const {
  return !EquipmentUtils::IsEquipEquipment(*equipmentCollectData, *mainCharacterData);
}

bool UnequipEquipmentButton::IsValid() const {
  return EquipmentUtils::IsEquipEquipment(*equipmentCollectData, *mainCharacterData);
}
