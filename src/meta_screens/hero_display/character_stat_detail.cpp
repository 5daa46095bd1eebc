/*
 * Builds and refreshes the panel of the hero's total stats. OnCreated makes a hidden row for each
 * stat that has a group; UpdateData sums the stats and switches on the rows that the generation
 * config lists as available. The mediator calls UpdateData again after equipment is put on, taken
 * off or chosen automatically.
 */
#include "meta_screens/hero_display/character_stat_detail.h"

#include "engine/scene/field_list.h"
#include "foundation/collections/collection_extension.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/profile/stat_utils.h"
#include "interface/layout/asset_paths.h"

// ---- a row ----

void CharacterStatDetailRowView::Fields(Engine::FieldList& fields) {
  fields.Part("widget", widget);
  fields.Part("lb_title", lb_title);
  fields.Part("lb_value", lb_value);
}

void CharacterStatDetailRowView::Init(StatType type, int width) {
  // UpdateValue formats the number by this type, so Init has to come first.
  statType = type;
  EquipmentUtils::ShowLbStatType(*lb_title, type);
  widget->size.x = static_cast<float>(width);
}

void CharacterStatDetailRowView::UpdateValue(float value) {
  EquipmentUtils::ShowLbStatValue(*lb_value, value, statType);
}

// ---- the panel ----

void CharacterStatDetail::Inject(Engine::Injector& inject) { inject(configManager); }

void CharacterStatDetail::Fields(Engine::FieldList& fields) {
  fields.Part("table_offense", table_offense);
  fields.Part("table_defense", table_defense);
  fields.Part("table_tactic", table_tactic);
  fields.Part("table_survivability", table_survivability);
  fields.Part("btn_detail", btn_detail);
}

void CharacterStatDetail::OnCreated() {
  constexpr int ROW_WIDTH = 240;
  View::OnCreated();
  for (const EquipmentStat& stat : EQUIPMENT_STATS) {
    // UpdateData skips the same stats. The two conditions must stay in step: looking up a stat
    // without a row in subStas would insert an empty reference, which is then dereferenced.
    if (!stat.group) continue;
    Engine::SceneObject& table = TableOf(*stat.group).Object();
    Engine::SceneObject& row =
        PrefabUtils::InstantiatePrefab(table, AssetPaths::CHARACTER_STAT_DETAIL_ROW_VIEW);
    subStas[stat.type] = row.Require<CharacterStatDetailRowView>();
    subStas[stat.type]->Init(stat.type, ROW_WIDTH);
    row.SetActive(false);
  }
  btn_detail->click.Subscribe([this] { Hide(); });
}

void CharacterStatDetail::Show(std::shared_ptr<MainCharacterData> hero) {
  // Has to come before the update, which returns at once while the panel is inactive. The hero is
  // stored before waiting too, because UpdateData reads him.
  Object().SetActive(true);
  mainCharacterData = std::move(hero);
  MiscExtension::WaitUntilFinshRegister(*this, [this] { UpdateData(); });
}

void CharacterStatDetail::UpdateData() {
  // Equipment signals also arrive while the panel is closed. Skipping them loses nothing, since
  // Show refreshes everything.
  if (!Object().IsActive()) return;
  const CharacterStats total = StatUtils::GetTotalStat(*mainCharacterData, *configManager);
  const auto available =
      configManager->GetConfig<JsonConfig::Model::EquipmentGenerationConfig>().ListStatTypeAvailables();
  for (const EquipmentStat& stat : EQUIPMENT_STATS) {
    // Rows and tables are only switched on in this loop, never off; they keep that state from one
    // update to the next.
    if (!stat.group || !ArrayExtension::Contains(available, stat.type)) continue;
    TableOf(*stat.group).Object().SetActive(true);  // an empty group doesn't show its title
    subStas[stat.type]->Object().SetActive(true);
    subStas[stat.type]->UpdateValue(stat.place.total(total));
  }
  // Waits until the loop has settled which rows are active, so each table is laid out once and not
  // for each row.
  for (const auto& table : Tables()) table->Reposition();
}

Engine::Table& CharacterStatDetail::TableOf(StatGroup group) const {
  // The group's numeric value is the index into Tables(), so that array has to follow the order of
  // the enum. A group beyond the fourth makes at() throw std::out_of_range.
  return *Tables().at(static_cast<std::size_t>(group));
}

std::array<Engine::Ref<Engine::Table>, 4> CharacterStatDetail::Tables() const {
  return {table_offense, table_defense, table_tactic, table_survivability};
}

// ---- what it follows ----

void CharacterStatDetailMediator::Inject(Engine::Injector& inject) {
  inject(onEquipEquipmentSignal);
  inject(onUnequipEquipmentSignal);
  inject(onAutoEquipEquipmentSignal);
}

void CharacterStatDetailMediator::OnRegister() {
  // What the signal carries can be ignored, as UpdateData computes the totals afresh.
  Listen(onEquipEquipmentSignal, [this](const auto&) { view->UpdateData(); });
  Listen(onUnequipEquipmentSignal, [this](const auto&) { view->UpdateData(); });
  Listen(onAutoEquipEquipmentSignal, [this] { view->UpdateData(); });
}
