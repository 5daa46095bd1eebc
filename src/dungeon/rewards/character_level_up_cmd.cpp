/*
 * Pays out a level-up and reports it. Inject must fill the fields before Execute, which grants
 * rewards and caches the level change only for a real rise within the character's maximum level;
 * QueueMetrics is called in either case.
 */
#include "dungeon/rewards/character_level_up_cmd.h"

#include "dungeon/contexts/dungeon_context_injection_name.h"
#include "foundation/dlog.h"
#include "game_data/analytics/metrics.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/exp_utilities.h"
#include "game_data/rewards/add_reward_signal.h"
#include "interface/scenes/global_data.h"

void CharacterLevelUpCmd::Inject(Engine::Injector& inject) {
  inject(parameter);
  inject(configManager);
  inject(globalData);
  inject(addRewardFromItemInfoSignal);
  inject(metrics);
  inject(dungeonId);
  inject(characterId, DungeonContextInjectionName::CharacterIdOfCharacterToControl);
  inject(mainCharacterData);
}

void CharacterLevelUpCmd::Execute() {
  const CharacterId id = MiscExtension::CharacterId(*parameter.MainCharacterData);
  // A jump past the maximum is refused as a whole: with a maximum of 50, going from 49 to 51 gives
  // nothing, not even for level 50.
  if (parameter.LevelAfter > parameter.LevelBefore &&
      parameter.LevelAfter <= ExpUtilities::GetMaxLevel(*configManager, id)) {
    AddReward();
    globalData->LevelUpCacheData().SetLevelUp(parameter.LevelBefore, parameter.LevelAfter);
  }
  QueueMetrics();
}

void CharacterLevelUpCmd::AddReward() const {
  const auto gained =
      configManager->GetConfig<JsonConfig::Model::CharacterLevelUpRewardConfig>().GetLevelUpRewards(
          parameter.LevelBefore, parameter.LevelAfter);
  std::vector<ItemInfo> rewards;
  const int soul = MiscExtension::GetTotalSoul(gained);
  // A total of 0 adds no entry, so the list can be empty when the signal is dispatched.
  if (soul > 0) rewards.emplace_back(ItemType::Soul, soul, 1);
  const int blood = MiscExtension::GetTotalBlood(gained);
  if (blood > 0) rewards.emplace_back(ItemType::Blood, blood, 1);
  addRewardFromItemInfoSignal->Dispatch({rewards, [] {}, false, AddReason::CharacterLevelUp});
}

void CharacterLevelUpCmd::QueueMetrics() const {
  // One entry for each level gained: from 3 to 5 it queues 4 and 5, and without a rise the loop
  // doesn't run.
  for (int level = parameter.LevelBefore + 1; level <= parameter.LevelAfter; ++level) {
    DLog::Guarded([&] {
      metrics->PlayerProgress_.QueueLevelUp(*dungeonId,
                                            {characterId->GroupId(), level, mainCharacterData->GetBlood(),
                                             mainCharacterData->GetSoul(), mainCharacterData->GetPlayTime()});
    });
  }
}
