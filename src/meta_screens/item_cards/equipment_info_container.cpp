/*
 * Builds an item's card once and fills it anew for each item. OnCreated makes the view of the
 * item, a fixed number of stat lines and all the buttons; Show then writes the texts, hands each
 * stat its difference and lets each button decide whether it is there. The two tables are laid out
 * again after that, since the number of visible children changes from item to item.
 */
#include "meta_screens/item_cards/equipment_info_container.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/misc_extension.h"
#include "foundation/text/integer_extension.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/profile/main_character_data.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/hud_config.h"
#include "meta_screens/equipment/equipment_view.h"
#include "meta_screens/item_cards/bonus_stat_view.h"
#include "meta_screens/item_cards/equipment_buttons.h"

void EquipmentInfoContainer::Fields(Engine::FieldList& fields) {
  fields.Part("btn_close", btn_close);
  fields.Part("wg_equipmentView", wg_equipmentView);
  fields.Part("lb_name", lb_name);
  fields.Part("lb_type", lb_type);
  fields.Part("lb_statType", lb_statType);
  fields.Part("lb_statValue", lb_statValue);
  fields.Part("sp_arrow", sp_arrow);
  fields.Part("table_bonusStat", table_bonusStat);
  fields.Part("table_absEquipmentButton", table_absEquipmentButton);
}

void EquipmentInfoContainer::OnCreated() {
  constexpr int MAX_BONUS_STATS = 5;
  // Each card gets all four, whatever its item; which of them are seen is settled in Init of the
  // button.
  constexpr const char* BUTTONS[] = {AssetPaths::ENHANCE_EQUIPMENT_BUTTON, AssetPaths::SELL_EQUIPMENT_BUTTON,
                                     AssetPaths::EQUIP_EQUIPMENT_BUTTON,
                                     AssetPaths::UNEQUIP_EQUIPMENT_BUTTON};
  using PrefabUtils::InstantiatePrefab;
  View::OnCreated();
  equipmentView = InstantiatePrefab(*wg_equipmentView, AssetPaths::EQUIPMENT_VIEW).Require<EquipmentView>();
  for (int i = 0; i < MAX_BONUS_STATS; ++i) {
    Engine::SceneObject& row = InstantiatePrefab(table_bonusStat->Object(), AssetPaths::BONUS_STAT_VIEW);
    // Anchored to the card itself, though its parent is the table.
    row.Require<Engine::Widget>().anchorTarget = Object();
    bonusStatViews.emplace_back(row.Require<BonusStatView>());
  }
  for (const char* const button : BUTTONS) {
    buttonViews.emplace_back(
        InstantiatePrefab(table_absEquipmentButton->Object(), button).Require<AbsEquipmentButtonView>());
  }
  btn_close->click.Subscribe([this] {
    // Hidden before the event, so a listener that shows the card again isn't undone by this.
    Hide();
    onClose.Raise();
  });
}

void EquipmentInfoContainer::Show(std::shared_ptr<EquipmentCollectData> item,
                                  std::shared_ptr<MainCharacterData> hero, EquipmentStatCompare statCompare) {
  Object().SetActive(true);
  // The copies of the pointers keep the item and the hero alive until the callback has run.
  // Neither may be null, as both are dereferenced in it; a caller without an item calls Hide
  // instead.
  MiscExtension::WaitUntilFinshRegister(*this, [this, item, hero, statCompare] {
    const EquipmentConfigId& id = item->EquipmentConfigId();
    const CharacterId characterId = MiscExtension::CharacterId(*hero);
    EquipmentUtils::ShowLbName(*lb_name, id, characterId, *configManager);
    EquipmentUtils::ShowLbType(*lb_type, id.equipmentType);
    equipmentView->Show(*item, characterId);
    ShowMainStat(*item, statCompare.mainStatDelta);
    ShowBonusStats(id, statCompare);
    for (const auto& button : buttonViews) button->Init(item, hero);
    // Has to follow the loop: Init is what shows or hides the buttons, and the layout depends on
    // it.
    table_absEquipmentButton->Reposition();
  });
}

void EquipmentInfoContainer::ShowMainStat(const EquipmentCollectData& item, float delta) const {
  const StatType type = item.EquipmentConfigId().mainStat.StatType();
  // Made whole for the text only; the difference is passed on as it came.
  const int value = IntegerExtension::ToInt(EquipmentUtils::GetMainStatFinal(item, *configManager));
  const auto colorOf = [](HUDTextType style) { return Utils::GetHudTextInfo(style).color; };
  EquipmentUtils::ShowLbStatType(*lb_statType, type);
  lb_statValue->text = Engine::InColor(colorOf(HUDTextType::TextDefaultColor),
                                       EquipmentUtils::ShowLbStatValue(static_cast<float>(value), type));
  // Comes after the text is set, since that assignment would wipe out whatever this writes into
  // the label. The colours come from the HUD styles, while the lines of the bonus stats have their
  // own.
  EquipmentUtils::ShowStatDelta(*lb_statValue, *sp_arrow, delta, type, colorOf(HUDTextType::TextStatStronger),
                                colorOf(HUDTextType::TextStatWeaker));
}

void EquipmentInfoContainer::ShowBonusStats(const EquipmentConfigId& item,
                                            const EquipmentStatCompare& statCompare) const {
  for (std::size_t i = 0; i < bonusStatViews.size(); ++i) {
    if (i >= item.bonusStats.size()) {
      bonusStatViews[i]->Hide();
      continue;
    }
    const Stat& stat = item.bonusStats[i];
    // Looked up by type, not by position, so the two items may have their stats in a different
    // order. A type that isn't in the comparison counts as a difference of 0, which is also what a
    // card without a comparison gets for all its lines.
    const auto delta = statCompare.bonusStatDelta.find(stat.StatType());
    bonusStatViews[i]->Show(stat, item.rarity, delta == statCompare.bonusStatDelta.end() ? 0 : delta->second);
  }
  table_bonusStat->Reposition();
}
