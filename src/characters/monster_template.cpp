/*
 * Turns the building of a hero into that of a monster through overrides of the hero template. The
 * mind is put together from a config row, the arguments and a setting; the state machine is the
 * monsters' own; and the entity gets an arrow that can point to it. A boss is built in the same
 * way and is tagged besides.
 */
#include "characters/monster_template.h"

#include "characters/monster_navigator_component.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/templates/template_args.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/settings/settings_store.h"

HeroTemplate::Mind MonsterTemplate::ShowMind(const TemplateArgs& args) const {
  const auto configs = args.GetEntry(TemplateArgsName::ConfigManager);
  const CharacterId id = args.GetEntry(TemplateArgsName::CharacterId);
  const int level = args.GetEntry(TemplateArgsName::Level);
  const auto* const row =
      configs->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>().TryFindLevelBasedStats(
          args.GetEntry(TemplateArgsName::Difficulty), id, level);
  // A monster without a row can't be built. The lookup takes the difficulty as well as the id and
  // level.
  if (row == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format(
        "Cannot find level based stats for character id '{}' level '{}' from HeroAndMonsterConfig",
        id.StringValue(), level));
  }
  // A value in the arguments wins, even if it is 0; the row's level is converted when the argument
  // is absent.
  const float aggressiveValue = args.Contains(TemplateArgsName::AggressiveValue)
                                    ? args.GetEntry(TemplateArgsName::AggressiveValue)
                                    : EnumExtension::ToAggressiveValue(row->ShowAggressiveLevel());
  // Read anew for each mind, so a changed setting counts for monsters made afterwards.
  const bool isOn =
      SettingsStore::GetBool(SettingsStore::ENABLE_AI_CONFIG, SettingsStore::ENABLE_AI_CONFIG_DEFAULT_VALUE);
  return {row->ai, aggressiveValue, isOn};
}

std::shared_ptr<HeroTemplate::StateMachine> MonsterTemplate::MakeStateMachine(
    StateMachine::Dependencies dependencies) const {
  return std::make_shared<HeroStateMachines::MonsterStateMachineComponent>(std::move(dependencies));
}

void MonsterTemplate::OnBuildComponent(Entity& entity) const {
  entity.AddComponent(std::make_shared<MonsterNavigatorComponent>(true));
}

void BossTemplate::OnBuildComponent(Entity& entity) const {
  // This override replaces the monster's, so it has to call it; otherwise a boss would have no
  // arrow.
  MonsterTemplate::OnBuildComponent(entity);
  entity.Require<EntityTagComponent>().AddTag(EntityTag::Boss);
}
