/*
 * Declares the command that settles a won run. The engine fills the pointers through Inject, then
 * Execute calls the private steps, which work on the shared hero data and return nothing. What
 * they find out for the result screen goes into dungeonDataManager.
 */
#pragma once

#include "engine/context/command.h"
#include "game_data/analytics/metrics.h"

class AddBloodSignal;
class AddCharacterExpSignal;
class AddRewardFromItemInfoSignal;
class AskForFeedbackTriggerLogic;
class ConfigManager;
class DungeonDataManager;
class DungeonRun;
class MainCharacterData;
class PlayDungeonWinEffectSignal;
class SaveAndLoadController;

// Turns a run that was won into what lasts of it, and saves that, all at once, before anything is shown.
class OnWinCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // The steps of the one save. They are const because they change what the pointers lead to, not
  // the command itself.
  void AddExp() const;
  void AddBlood() const;
  void AddEquipments() const;
  void AddFirstTimeReward() const;
  void UnlockNextNode() const;
  void AskForFeedBackLogic() const;

  // isFirstWin adds an entry of its own; the general one for the win is queued either way.
  void QueueMetrics(bool isFirstWin) const;
  Metrics::Hero HeroForMetrics() const;

  std::shared_ptr<DungeonRun> run;
  // Works in both directions: it supplies the collected equipment and the stars, and takes back
  // levels, blood and the first-time reward.
  std::shared_ptr<DungeonDataManager> dungeonDataManager;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<AddCharacterExpSignal> addCharacterExpSignal;
  std::shared_ptr<AddBloodSignal> addBloodSignal;
  std::shared_ptr<AddRewardFromItemInfoSignal> addRewardFromItemInfoSignal;
  std::shared_ptr<AskForFeedbackTriggerLogic> askForFeedbackTriggerLogic;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
  std::shared_ptr<PlayDungeonWinEffectSignal> playDungeonWinEffectSignal;
  std::shared_ptr<Metrics> metrics;
};
