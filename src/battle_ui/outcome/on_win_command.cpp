/*
 * Books a won run into the hero's data and then has the win shown. Execute hands six steps to
 * SaveTogether: experience, blood, equipment, first-time reward, map progress and the feedback
 * trigger. Several of them also leave their results in dungeonDataManager. After the save come the
 * win effect and the metrics, which compare the node's state from before the steps with the one
 * after them.
 */
#include "battle_ui/outcome/on_win_command.h"

#include "battle_ui/statistics/dungeon_data_manager.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "foundation/dlog.h"
#include "foundation/text/integer_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/save_and_load_controller.h"
#include "game_data/progress/exp_utilities.h"
#include "game_data/progress/progression_signals.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/progress/world_map_utils.h"
#include "game_data/rewards/add_reward_signal.h"
#include "game_data/rewards/currency_signals.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "meta_screens/notices/ask_for_feedback_trigger_logic.h"

void OnWinCommand::Inject(Engine::Injector& inject) {
  inject(run);
  inject(dungeonDataManager);
  // The binding by name gives the hero who has entered the run. Experience, equipment and map
  // progress go to him.
  inject(mainCharacterData, EntryContextInjectionName::MainCharacterDataEnterDungeon);
  inject(configManager);
  inject(addCharacterExpSignal);
  inject(addBloodSignal);
  inject(addRewardFromItemInfoSignal);
  inject(askForFeedbackTriggerLogic);
  inject(saveAndLoadController);
  inject(playDungeonWinEffectSignal);
  inject(metrics);
}

void OnWinCommand::Execute() {
  WorldMapData& worldMap = mainCharacterData->WorldMapData();
  // Must be read before the steps run, since UnlockNextNode changes the node's progress.
  const bool wasUnlocked = worldMap.GetNodeProgress(run->DungeonId()).GetNodeStatus() == NodeStatus::Unlocked;
  saveAndLoadController->SaveTogether({
      [this] { AddExp(); },
      [this] { AddBlood(); },
      [this] { AddEquipments(); },
      [this] { AddFirstTimeReward(); },
      [this] { UnlockNextNode(); },
      [this] { AskForFeedBackLogic(); },
  });

  playDungeonWinEffectSignal->Dispatch(WorldMapUtils::IsMapBoss(run->DungeonId()));
  // A first win is one that takes the node from Unlocked to at least one star. A node that already
  // had a star gives false for wasUnlocked, so playing it again doesn't count.
  QueueMetrics(wasUnlocked &&
               worldMap.GetNodeProgress(run->DungeonId()).GetNodeStatus() >= NodeStatus::OneStar);
  metrics->SendQueuedMetrics();
}

// ---- what the hero gets ----

void OnWinCommand::AddExp() const {
  // Kept before the signal goes out, because that raises the level. The new level is read right
  // after Dispatch, so the signal's command must have done its work by then.
  const float levelBefore = mainCharacterData->GetLevel();
  const int maxLevel = ExpUtilities::GetMaxLevel(*configManager, run->CharacterIdOfCharacterToControl());
  // Only the whole level counts: with a highest level of 30, both 30.0 and 30.4 end here. Then
  // neither experience is given nor a level passed to dungeonDataManager.
  if (IntegerExtension::ToInt(levelBefore) >= maxLevel) return;
  addCharacterExpSignal->Dispatch(run->Node().exp, mainCharacterData);
  dungeonDataManager->SetLevelBefore(levelBefore);
  dungeonDataManager->SetLevelAfter(mainCharacterData->GetLevel());
}

void OnWinCommand::AddBlood() const {
  addBloodSignal->Dispatch(run->Node().blood, AddReason::AdventureWin);
  // Kept apart from the hero's own total, as the amount that this run alone has brought.
  dungeonDataManager->CollectedBlood = run->Node().blood;
}

// What was collected during the run has been waiting in dungeonDataManager. Here it enters the
// inventory, piece by piece.
void OnWinCommand::AddEquipments() const {
  for (const EquipmentConfigId& item : dungeonDataManager->ShowCollectedEquipments()) {
    mainCharacterData->InventoryData().AddEquipment(item);
  }
}

// Given once per node. Nothing happens if the node has no such reward in the configuration or if
// it is already marked as received.
void OnWinCommand::AddFirstTimeReward() const {
  const auto* const reward =
      configManager->GetConfig<JsonConfig::Model::DungeonFirstTimeRewardConfig>().GetFirstTimeReward(
          run->DungeonId());
  // A reference, not a copy: the mark set further down has to reach the hero's own progress.
  NodeProgress& progress = mainCharacterData->WorldMapData().GetNodeProgress(run->DungeonId());
  if (reward == nullptr || progress.WasReceivedFirstTimeReward()) return;

  AddRewardParameter parameter(
      reward->ItemInfo(), [] {}, false, AddReason::AdventureWin);
  // Has to be in place before the dispatch. It passes on the items that were really generated, and
  // it holds dungeonDataManager by a shared pointer of its own, so it doesn't depend on this
  // command being alive.
  parameter.ListenRewardAfterGenerate([data = dungeonDataManager](const std::vector<ItemInfo>& granted) {
    data->AddFirstTimeReward(granted);
  });
  // Comes before the mark: if it throws, the node stays unmarked.
  addRewardFromItemInfoSignal->Dispatch(parameter);
  progress.ReceiveFirstTimeReward();  // what can't be given now comes with a later win
  // Guarded, because this runs inside the save: a failure in the metrics must not break off the
  // steps that follow.
  DLog::Guarded([&] { metrics->PlayerProgress_.QueueFirstTimeReward(run->DungeonId(), HeroForMetrics()); });
}

// ---- where it leads ----

void OnWinCommand::UnlockNextNode() const {
  // Takes the stars from the same result that the win popup is given, so the map and the popup
  // agree.
  WorldMapUtils::UpdateNodeProgress(*mainCharacterData, *configManager, run->DungeonId(),
                                    dungeonDataManager->GetDungeonWinParameter().star);
}

void OnWinCommand::AskForFeedBackLogic() const {
  if (WorldMapUtils::IsMapBoss(run->DungeonId())) askForFeedbackTriggerLogic->SetWinBoss();
}

// ---- metrics ----

void OnWinCommand::QueueMetrics(bool isFirstWin) const {
  // Each entry is guarded on its own, so that a failure with the first win doesn't cost the entry
  // for the win itself.
  const DungeonId& node = run->DungeonId();
  if (isFirstWin) {
    DLog::Guarded([&] {
      const int tryCount =
          mainCharacterData->WorldMapData().GetNodeProgress(node).NodeCombatLogInfo().TryCount();
      metrics->PlayerProgress_.QueueWinNodeFirstTime(node, tryCount, HeroForMetrics());
    });
  }
  DLog::Guarded([&] {
    metrics->PlayerProgress_.QueueWinNode(node, DungeonTimerSystem::Of(run->World()).WholeSeconds(),
                                          HeroForMetrics());
  });
}

// Reads the hero at the moment of the call. From QueueMetrics that is after the save, so the level
// already includes this run's experience.
Metrics::Hero OnWinCommand::HeroForMetrics() const {
  return {run->CharacterIdOfCharacterToControl().GroupId(),
          IntegerExtension::ToInt(mainCharacterData->GetLevel()), mainCharacterData->GetBlood(),
          mainCharacterData->GetSoul(), mainCharacterData->GetPlayTime()};
}
