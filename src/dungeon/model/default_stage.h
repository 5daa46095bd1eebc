#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "dungeon/model/default_wave_logic.h"
#include "dungeon/model/goals.h"
#include "dungeon/model/losing_conditions.h"
#include "engine/core/event.h"

namespace DungeonLogic {

enum class StageResult { Undefined, Completed, Failed };

// A fight between two gates: waves that follow one another, until all goals are achieved or one losing
// condition is met. Where both happen at once, it is lost, and even a completed one still can be: until the
// hero has reached the next.
class DefaultStage final {
 public:
  enum class WaveCycle { Start };

  void AddGoal(std::unique_ptr<Goal> goal);
  void AddLosingCondition(std::unique_ptr<LosingCondition> losingCondition);
  void AddWave(std::unique_ptr<DefaultWaveLogic> wave);

  // Looks at everything in every third frame only, for the time of all three.
  void Update(float dt);

  StageResult EvaluationResult() const { return stageResult; }
  void ResetResult() { stageResult = StageResult::Undefined; }  // goes on as it was
  bool AreAllWavesFinished() const;
  std::string UnfinishedReason() const;  // for developers
  // One entry for each challenge.
  const MonsterCounts& ShowMonsterIdAndSpawnCount() const { return monsterIdsAndSpawnCount; }

  // With the wave's order, from 1. A handler that fails is logged.
  Engine::Event<int, WaveCycle> waveCycleEvent;

 private:
  static constexpr int UPDATE_RATE = 3;

  void Play(float dt);
  bool IsLost() const;
  void UpdateWaves(float dt);
  void StartWave(std::size_t index);

  std::vector<std::unique_ptr<Goal>> goals;
  std::vector<std::unique_ptr<LosingCondition>> losingConditions;
  std::vector<std::unique_ptr<DefaultWaveLogic>> waves;
  MonsterCounts monsterIdsAndSpawnCount;

  StageResult stageResult = StageResult::Undefined;
  std::optional<std::size_t> currentWave;
  int updateCounter = 0;
  float accumulatedDt = 0;
};

}  // namespace DungeonLogic
