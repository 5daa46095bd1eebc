/*
 * Lets a developer choose a hero, his equipment and a node, previews the hero, and starts the run.
 * The choice lives in one cache object, read from the settings in OnCreated and shared with the
 * equipment view. Input handlers check what was typed, write it to the cache and refresh what
 * depends on it. The preview is built from the cache and not from the input fields, so text that
 * was turned down doesn't show in it. EnterMap takes the hero from the cache too, but the map and
 * node from their fields.
 */
#include "app_shell/developers/selector/dungeon_selector_view.h"

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "engine/context/injection_binder.h"
#include "engine/json/json.h"
#include "engine/scene/field_list.h"
#include "entity_world/components/character_model_loader.h"
#include "foundation/dlog.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/stat_utils.h"
#include "game_data/settings/settings_store.h"
#include "interface/texts/localization_text.h"

using JsonConfig::Model::HeroAndMonsterConfig;

void DungeonSelectorView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_level", lb_level);
  fields.Part("lb_name", lb_name);
  fields.Part("lb_attack", lb_attack);
  fields.Part("lb_def", lb_def);
  fields.Part("lb_hp", lb_hp);
  fields.Part("input_groupId", input_groupId);
  fields.Part("input_subId", input_subId);
  fields.Part("input_level", input_level);
  fields.Part("input_map", input_map);
  fields.Part("input_node", input_node);
  fields.Part("btn_enter", btn_enter);
  fields.Part("stage", stage);
  fields.Part("EquipmentView", EquipmentView);
}

void DungeonSelectorView::OnCreated() {
  View::OnCreated();
  // The choice is loaded first, since the fields are filled from it below and the handlers write
  // to it later.
  dungeonSelectorCacheData = std::make_shared<DungeonSelectorCacheData>(GetDungeonSelectorCacheData());
  const DungeonSelectorCacheData& chosen = *dungeonSelectorCacheData;
  input_groupId->SetValue(std::to_string(chosen.groupId));
  input_subId->SetValue(std::to_string(chosen.subId));
  input_level->SetValue(std::to_string(chosen.level));
  input_map->SetValue(std::to_string(chosen.map));
  input_node->SetValue(std::to_string(chosen.node));

  // Subscribed only after the fields were filled, so that putting in the stored values doesn't set
  // off the handlers, which would take them for something typed.
  input_groupId->changed.Subscribe([this] { ChangeGroupId(); });
  input_subId->changed.Subscribe([this] { ChangeSubId(); });
  input_level->changed.Subscribe([this] { ChangeLevel(); });
  input_map->changed.Subscribe([this] { ChangeMap(); });
  // Map and node share one handler, because the two numbers name a node only together.
  input_node->changed.Subscribe([this] { ChangeMap(); });
  // The equipment view only announces what is wanted. The change to the cache is made here, and
  // ShowEquipment then sends the result back to it.
  EquipmentView->onCHangeEquipment.Subscribe([this](const auto& item) { OnChangeEquipment(item); });
  EquipmentView->unEquipment.Subscribe([this](EquipmentType type) { UnequipEquipment(type); });
  btn_enter->click.Subscribe([this] { EnterMap(); });
}

// Relies on OnCreated having made the cache, which both the equipment view and the preview read.
void DungeonSelectorView::OnStarted() {
  View::OnStarted();
  EquipmentView->Show(dungeonSelectorCacheData);
  UpdateData();
}

// ---- what was chosen ----

// A text that can't be read would otherwise keep the scene shut for good.
DungeonSelectorCacheData DungeonSelectorView::GetDungeonSelectorCacheData() {
  const std::string stored = SettingsStore::GetString(CACHE_KEY, "");
  if (stored.empty()) return {};
  try {
    return Engine::ReadJson<DungeonSelectorCacheData>(stored);
  } catch (...) {
    // The unreadable text isn't removed. It stays in the settings until the next SaveData writes
    // over it.
    DLog::LogException(std::current_exception());
    return {};
  }
}

void DungeonSelectorView::SaveData() const {
  // Writes the whole choice as one text. GetDungeonSelectorCacheData reads the same type from the
  // same key, so the two have to change together.
  SettingsStore::SetString(CACHE_KEY, Engine::WriteJson(*dungeonSelectorCacheData, Engine::JsonFormat::Save));
}

// ---- choosing ----

bool DungeonSelectorView::IsValid() const {
  // Looks only at the two fields that name the character, and only for text being there. Whether
  // such a character exists is for HasStats to find out.
  return !input_groupId->Value().empty() && !input_subId->Value().empty();
}

// Reads the fields and not the cache, so checks built on it are about what is typed now, while the
// preview uses the cache's own CharacterId.
CharacterId DungeonSelectorView::ToCharacterId() const {
  return {StringExtension::ToInt(input_groupId->Value()), StringExtension::ToInt(input_subId->Value())};
}

// While a number is being typed, there is often no such character yet.
bool DungeonSelectorView::HasStats() const {
  return configManager->GetConfig<HeroAndMonsterConfig>().TryFindBasicStats(ToCharacterId()) != nullptr;
}

void DungeonSelectorView::RequireStats() const {
  configManager->GetConfig<HeroAndMonsterConfig>().FindBasicStats(ToCharacterId());
}

void DungeonSelectorView::ChangeGroupId() {
  // The order of the tests matters: HasStats turns both texts into numbers, so empty ones have to
  // be sorted out before it. A character that isn't found ends the change quietly, with cache and
  // preview as they were.
  if (!IsRegistered() || !IsValid() || !HasStats()) return;
  dungeonSelectorCacheData->groupId = ToCharacterId().GroupId();
  SaveData();
  UpdateData();
}

void DungeonSelectorView::ChangeSubId() {
  if (!IsRegistered() || !IsValid() || !HasStats()) return;
  dungeonSelectorCacheData->subId = ToCharacterId().SubId();
  UpdateData();
}

void DungeonSelectorView::ChangeLevel() {
  if (!IsRegistered() || !IsValid()) return;
  RequireStats();
  dungeonSelectorCacheData->level = StringExtension::ToInt(input_level->Value());
  UpdateData();
}

void DungeonSelectorView::ChangeMap() {
  if (!IsRegistered() || !IsValid()) return;
  RequireStats();
  // Both texts are read before either number is stored. If reading one of them throws, the cache
  // keeps its old map and node and not a mixture of the two.
  const int map = StringExtension::ToInt(input_map->Value());
  dungeonSelectorCacheData->node = StringExtension::ToInt(input_node->Value());
  dungeonSelectorCacheData->map = map;
  SaveData();
}

void DungeonSelectorView::OnChangeEquipment(const std::shared_ptr<EquipmentCollectData>& item) {
  if (!IsRegistered() || !IsValid()) return;
  dungeonSelectorCacheData->EquipEquipment(item);
  ShowEquipment();
}

void DungeonSelectorView::UnequipEquipment(EquipmentType type) {
  if (!IsRegistered() || !IsValid()) return;
  dungeonSelectorCacheData->UnEquipEquipment(type);
  ShowEquipment();
}

void DungeonSelectorView::ShowEquipment() {
  // Saved first, so the new equipment is kept even if drawing it fails. UpdateData comes as well
  // because the stats and the model are built from a hero who wears it.
  SaveData();
  EquipmentView->Show(dungeonSelectorCacheData);
  UpdateData();
}

// ---- the preview ----

void DungeonSelectorView::UpdateData() {
  UpdateModel();
  UpdateStat();
}

void DungeonSelectorView::UpdateModel() {
  // Remembers who was asked for, to compare when the prefab arrives. If character A is asked for
  // and B is chosen before A has loaded, A's prefab finds B in the cache and is dropped.
  const CharacterId character = dungeonSelectorCacheData->CharacterId();
  const auto place = [self = Engine::Ref(*this), character](const PrefabUtils::Prefab& prefab) {
    // Another may have been chosen while this one was loading.
    if (!self || self->dungeonSelectorCacheData->CharacterId() != character) return;
    const ConfigManager& configs = *self->configManager;
    // The hero is generated on arrival and not when loading began, so equipment or a level changed
    // in the meantime is already in him.
    self->stage->Place(prefab, *self->dungeonSelectorCacheData->GenerateMainCharacter(configs), configs);
  };
  PrefabUtils::LoadPrefabAsync(
      CharacterModelLoader::ShowPath(character), [](float) {}, place);
}

void DungeonSelectorView::UpdateStat() {
  // The hero is made anew from the cache on each update, so name and stats follow the level and
  // equipment chosen last.
  const auto hero = dungeonSelectorCacheData->GenerateMainCharacter(*configManager);
  lb_level->text = fmt::format("{}{}", LocalizationText::LV, dungeonSelectorCacheData->level);
  lb_name->text = hero->GetDisplayName();
  const CharacterStats stats = StatUtils::GetTotalStat(*hero, *configManager);
  lb_attack->text = StatUtils::GetStatText(stats.Attack);
  lb_def->text = StatUtils::GetStatText(stats.Def);
  lb_hp->text = StatUtils::GetStatText(stats.Hp);
}

// ---- the run ----

void DungeonSelectorView::EnterMap() const {
  // The hero is bound before Enter is called. Enter binds its own hero as the player's only where
  // it finds none, so the one bound here stays.
  const DungeonSelectorCacheData& chosen = *dungeonSelectorCacheData;
  // The run gives its rewards to whoever is the player's hero.
  Engine::InjectionBinder::CrossContext().Bind(chosen.GenerateMainCharacter(*configManager));
  // The difficulty isn't open to choice here: a run from this screen is entered on Normal.
  const DungeonId node(StringExtension::ToInt(input_map->Value()),
                       StringExtension::ToInt(input_node->Value()), Difficulty::Normal);
  EnterDungeonLogic::Enter(node, chosen.GenerateMainCharacter(*configManager),
                           EnterDungeonFrom::DungeonSelector);
}
