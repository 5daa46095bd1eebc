/*
 * Starts a dungeon run from a small form. OnStarted fills it with the stored entries, each change
 * to a hero field works out the stats again, and the button or Return builds the hero, enters the
 * dungeon and stores the entries. The controls themselves hold the state: ids and level are parsed
 * from their texts whenever they are needed.
 */
#include "app_shell/developers/selector/dungeon_selector.h"

#include "app_shell/developers/selector/dungeon_selector_cache_data.h"
#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "engine/context/injection_binder.h"
#include "engine/input/input.h"
#include "engine/scene/field_list.h"
#include "foundation/dlog.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/settings/settings_store.h"
#include "game_data/stats/stats_component.h"

namespace Gameplay {
namespace {

namespace EditorPrefKeys {
// The entries are stored under these names, so renaming one loses what a device has kept there.
constexpr auto MAP = "DungeonSelector.map.mapId";
constexpr auto NODE = "DungeonSelector.map.nodeId";
constexpr auto CHARACTER = "DungeonSelector.character.id";
constexpr auto LEVEL = "DungeonSelector.character.level";
}  // namespace EditorPrefKeys

// The label lists them in this order.
constexpr StatsType SHOWN_STATS[] = {StatsType::Atk,
                                     StatsType::Hp,
                                     StatsType::Def,
                                     StatsType::AtkBonus,
                                     StatsType::MoveSpeed,
                                     StatsType::KnockbackWeight,
                                     StatsType::KnockdownWeight};

}  // namespace

void DungeonSelector::Fields(Engine::FieldList& fields) {
  fields.Part("mapIdDropdown", mapIdDropdown);
  fields.Part("nodeIdDropdown", nodeIdDropdown);
  fields.Part("charGroupText", charGroupText);
  fields.Part("charSubText", charSubText);
  fields.Part("charLevelText", charLevelText);
  fields.Part("btn_enter", btn_enter);
  fields.Part("lb_stat", lb_stat);
}

void DungeonSelector::OnStarted() {
  // The fields are filled before the handlers below are subscribed, so filling them can't set off
  // ShowStats; the one call after it covers all three.
  LoadPrefs();
  ShowStats();
  btn_enter->click.Subscribe([this] { GoToNextScene(); });
  // The drop-downs are left out, as map and node have no part in the stats.
  for (const auto& input : {charGroupText, charSubText, charLevelText}) {
    input->changed.Subscribe([this] { ShowStats(); });
  }
}

void DungeonSelector::Update() {
  if (Engine::Input::Current().WasPressed(Engine::Key::Return)) GoToNextScene();
}

// ---- what was entered ----

void DungeonSelector::LoadPrefs() {
  using namespace SettingsStore;
  // A device without entries starts with map 4, node 1 and hero 1_1 at level 1.
  mapIdDropdown->SetValue(GetString(EditorPrefKeys::MAP, "4"));
  nodeIdDropdown->SetValue(GetString(EditorPrefKeys::NODE, "1"));
  charLevelText->SetValue(GetString(EditorPrefKeys::LEVEL, "1"));
  // This entry has to be parsed into two fields, so it comes last and guarded: the other three are
  // set by then, whatever becomes of it.
  DLog::Guarded([&] {
    // The leading :: is needed, as the bare name means the method in here.
    const ::CharacterId character(GetString(EditorPrefKeys::CHARACTER, "1_1"));
    charGroupText->SetValue(std::to_string(character.GroupId()));
    charSubText->SetValue(std::to_string(character.SubId()));
  });
}

void DungeonSelector::SavePrefs() const {
  SettingsStore::SetString(EditorPrefKeys::MAP, mapIdDropdown->Value());
  SettingsStore::SetString(EditorPrefKeys::NODE, nodeIdDropdown->Value());
  // Group and sub id go under one key, as the text that LoadPrefs takes apart again.
  SettingsStore::SetString(EditorPrefKeys::CHARACTER, CharacterId().StringValue());
  SettingsStore::SetString(EditorPrefKeys::LEVEL, charLevelText->Value());
}

// Looks at the three typed fields, which are what ShowStats parses.
bool DungeonSelector::IsFilled() const {
  return !charGroupText->Value().empty() && !charSubText->Value().empty() && !charLevelText->Value().empty();
}

CharacterId DungeonSelector::CharacterId() const {
  return {StringExtension::ToInt(charGroupText->Value()), StringExtension::ToInt(charSubText->Value())};
}

int DungeonSelector::Level() const { return StringExtension::ToInt(charLevelText->Value()); }

// Nothing is injected into this component, so it asks the binder that is shared across contexts at
// each use.
std::shared_ptr<ConfigManager> DungeonSelector::GetConfigManager() {
  return Engine::InjectionBinder::CrossContext().Get<ConfigManager>();
}

// ---- what comes of it ----

void DungeonSelector::ShowStats() {
  // Cleared before the check, so a half-typed hero shows nothing rather than the stats of the one
  // before.
  lb_stat->text.clear();
  if (!IsFilled()) return;  // somebody is typing
  const BakedStatsContainer stats = Utils::GetStats(CharacterId(), Level(), *GetConfigManager());
  for (const StatsType type : SHOWN_STATS) {
    const Stats* const shown = stats.FindStats(type);
    // A stat that the hero lacks counts as 0, so the list keeps its seven lines.
    const int value = shown == nullptr ? 0 : IntegerExtension::ToInt(shown->BakedFloatValue());
    // The break stands in front, so the label begins with an empty line.
    lb_stat->text += fmt::format("\n{} : {}", EnumName(type), value);
  }
}

void DungeonSelector::GoToNextScene() const {
  const std::shared_ptr<ConfigManager> configs = GetConfigManager();
  // The drop-downs give texts: "4" and "1" become map 4, node 1. The difficulty is Normal for each
  // choice.
  const DungeonId node(StringExtension::ToInt(mapIdDropdown->Value()),
                       StringExtension::ToInt(nodeIdDropdown->Value()), Difficulty::Normal);
  // No equipment is set, so the hero comes bare. Map and node keep their defaults here, as
  // GenerateMainCharacter doesn't read them.
  const DungeonSelectorCacheData chosen{
      .groupId = CharacterId().GroupId(), .subId = CharacterId().SubId(), .level = Level()};
  const auto hero = chosen.GenerateMainCharacter(*configs);
  EnterDungeonLogic::Enter(node, hero, EnterDungeonFrom::DungeonSelector);
  // Comes last, so entries that make an earlier step throw aren't remembered.
  SavePrefs();
}

}  // namespace Gameplay
