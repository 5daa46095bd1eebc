/*
 * Declares a command that takes its dependencies in Inject and keeps them as members, where
 * Execute, AddReward and QueueMetrics, which get no arguments, can find them.
 */
#pragma once

#include "engine/context/command.h"
#include "game_data/progress/progression_signals.h"

class AddRewardFromItemInfoSignal;
class CharacterId;
class ConfigManager;
class DungeonId;
class GlobalData;
class Metrics;

class CharacterLevelUpCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // Const like QueueMetrics: neither can replace a member, though what the shared pointers lead to
  // may still change.
  void AddReward() const;
  void QueueMetrics() const;

  LevelUpParameter parameter;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<AddRewardFromItemInfoSignal> addRewardFromItemInfoSignal;
  std::shared_ptr<Metrics> metrics;
  std::shared_ptr<DungeonId> dungeonId;      // of the run
  std::shared_ptr<CharacterId> characterId;  // whom the player controls
  std::shared_ptr<MainCharacterData> mainCharacterData;
};
