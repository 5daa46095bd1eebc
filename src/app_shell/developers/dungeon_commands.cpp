/*
 * Lets developers step into a running dungeon: one command stops its rules, the other spawns a
 * monster for group B that is picked by the name of its AI behaviour.
 */
#include "app_shell/developers/dungeon_commands.h"

#include "dungeon/run/dungeon_run.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/templates/template_args.h"
#include "foundation/dlog.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"

void PauseDungeonLogicCmd::Execute() { run->Rules().Stop(); }

void SpawnMonsterByAIBehaviourCommand::Inject(Engine::Injector& inject) {
  inject(behaviourName);
  inject(aggressiveValue);
  inject(configManager);
  inject(run);
}

void SpawnMonsterByAIBehaviourCommand::Execute() {
  // The row supplies group, sub id and level, so the name alone settles which monster comes.
  const auto* const row =
      configManager->GetConfig<JsonConfig::Model::HeroAndMonsterConfig>().GetLevelBasedStatsByAI(
          behaviourName);
  // An unknown name is logged, and nothing is spawned.
  if (row == nullptr) return DLog::LogError("Not found level base stats with ai: " + behaviourName);

  constexpr int FLYING_GROUP = 4007;
  // Monsters of this group start at a random height between 3 and 5, the others at 0.
  const float height = row->groupId == FLYING_GROUP ? BattleUtils::RandomRange(3.0f, 5.0f) : 0;
  const auto args = run->EntitySpawner().CreateArgs({row->groupId, row->subId}, row->level, {20, height},
                                                    EntityGroup::GROUP_B);
  // Has to be entered before CreateEntity receives the args.
  args->SetEntry(TemplateArgsName::AggressiveValue, aggressiveValue);
  run->World().CreateEntity(TemplateName::Monster, args);
}
