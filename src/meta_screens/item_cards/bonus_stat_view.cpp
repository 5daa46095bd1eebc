/*
 * Fills one line of a card with a stat's type, its value for the item's rarity, and the mark for
 * the difference. The line can be shown again for another stat, as each Show writes all of it.
 */
#include "meta_screens/item_cards/bonus_stat_view.h"

#include "engine/scene/field_list.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/equipment/equipment_values.h"

void BonusStatView::Fields(Engine::FieldList& fields) {
  fields("green", green);
  fields("red", red);
  fields.Part("lb_type", lb_type);
  fields.Part("lb_value", lb_value);
  fields.Part("sp_arrow", sp_arrow);
}

void BonusStatView::Show(const Stat& stat, Rarity rarity, float statDelta) {
  Object().SetActive(true);
  // The stat is captured as a copy, so the callback doesn't need the caller's to live on.
  MiscExtension::WaitUntilFinshRegister(*this, [this, stat, rarity, statDelta] {
    const StatType type = stat.StatType();
    const float value = EquipmentUtils::GetBonusStatValue(stat, rarity, *configManager);
    EquipmentUtils::ShowLbStatType(*lb_type, type);
    EquipmentUtils::ShowLbStatValue(*lb_value, value, type);
    EquipmentUtils::ShowStatDelta(*lb_value, *sp_arrow, statDelta, type, green, red);
  });
}
