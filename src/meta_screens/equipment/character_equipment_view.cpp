/*
 * Shows the hero's name, level, play time and total stats, with one item view for each equipment
 * slot. OnCreated builds the slot views once; each Show stores the hero and fills labels and slots
 * from him. A click on a slot opens the comparison for a worn item and then reports the slot by
 * signal.
 */
#include "meta_screens/equipment/character_equipment_view.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/misc_extension.h"
#include "foundation/text/integer_extension.h"
#include "foundation/time/time_utils.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/profile/stat_utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

void CharacterEquipmentView::Inject(Engine::Injector& inject) {
  inject(configManager);
  inject(showEquipmentComparePopupSignal);
  inject(clickEquipmentSlotSignal);
}

void CharacterEquipmentView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("lb_level", lb_level);
  fields.Part("lb_playTime", lb_playTime);
  fields.Part("table_slot", table_slot);
  fields.Part("lb_attack", lb_attack);
  fields.Part("lb_def", lb_def);
  fields.Part("lb_hp", lb_hp);
}

void CharacterEquipmentView::OnCreated() {
  View::OnCreated();
  // The name is the hero's own data, so brackets in it appear as written instead of being read as
  // markup.
  lb_name->hasMarkup = false;
  for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) {
    auto& view = PrefabUtils::InstantiatePrefab(table_slot->Object(), AssetPaths::EQUIPMENT_VIEW)
                     .Require<EquipmentView>();
    // The slot is captured by value, so each view keeps its own after the loop has moved on.
    view.onClick.Subscribe([this, slot](EquipmentView&) { OnClickEquipment(slot); });
    equipmentViews.emplace_back(view);
  }
  // Done once after the loop, when all the slot views are in the table.
  table_slot->Reposition();
}

void CharacterEquipmentView::Show(std::shared_ptr<MainCharacterData> hero) {
  // Stored before the wait because the callback reads the member when it runs; if Show is called
  // again before that, it uses the later hero.
  mainCharacterData = std::move(hero);
  MiscExtension::WaitUntilFinshRegister(*this, [this] {
    ShowStats();
    ShowSlots();
  });
}

void CharacterEquipmentView::ShowStats() {
  const MainCharacterData& hero = *mainCharacterData;
  // The totals are worked out afresh on each call, so a change of equipment shows up at the next
  // Show.
  const CharacterStats stats = StatUtils::GetTotalStat(hero, *configManager);
  lb_level->text = fmt::format("{}{}", LocalizationText::LV, IntegerExtension::ToInt(hero.GetLevel()));
  lb_name->text = hero.GetDisplayName();
  lb_attack->text = StatUtils::GetStatText(stats.Attack);
  lb_def->text = StatUtils::GetStatText(stats.Def);
  lb_hp->text = StatUtils::GetStatText(stats.Hp);
  lb_playTime->text = TimeUtils::TimeToHoursFormat(hero.GetPlayTime());
}

void CharacterEquipmentView::ShowSlots() {
  // Views and slots are matched by position alone, which holds because OnCreated made one view per
  // entry of EquipmentTypes() in the same order.
  auto view = equipmentViews.begin();
  for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) {
    if (const auto worn = EquipmentUtils::GetEquippedEquipment(*mainCharacterData, slot)) {
      (*view)->Show(*worn, MiscExtension::CharacterId(*mainCharacterData));
    } else {
      (*view)->ShowEmpty(slot);
    }
    ++view;
  }
}

void CharacterEquipmentView::OnClickEquipment(EquipmentType slot) const {
  // An empty slot opens no comparison, but its click is still reported, so the popup can switch to
  // the fitting tab.
  if (const auto worn = EquipmentUtils::GetEquippedEquipment(*mainCharacterData, slot)) {
    showEquipmentComparePopupSignal->Dispatch({worn, nullptr, mainCharacterData});
  }
  clickEquipmentSlotSignal->Dispatch(slot);
}
