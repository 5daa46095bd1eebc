/*
 * Runs one stage of a fight: its waves one after another, and beside them its goals and losing
 * conditions. Update gathers frame times and passes them on in batches to Play, which moves the
 * waves first and judges the goals last. The loss check follows Play and overrides a completion
 * from the same pass.
 */
#include "dungeon/model/default_stage.h"

#include <algorithm>
#include <utility>

#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"

namespace DungeonLogic {

void DefaultStage::AddGoal(std::unique_ptr<Goal> goal) {
  NotNullReference::Check(goal, "goal");
  goals.push_back(std::move(goal));
  goals.back()->OnAddedToStage(*this);
}

void DefaultStage::AddLosingCondition(std::unique_ptr<LosingCondition> losingCondition) {
  NotNullReference::Check(losingCondition, "losingCondition");
  losingConditions.push_back(std::move(losingCondition));
}

void DefaultStage::AddWave(std::unique_ptr<DefaultWaveLogic> wave) {
  NotNullReference::Check(wave, "wave logic");
  // Read while the wave is still held here, because the pointer is moved away below.
  const MonsterCounts& ofWave = wave->ShowMonsterIdAndSpawnCount();
  monsterIdsAndSpawnCount.insert(monsterIdsAndSpawnCount.end(), ofWave.begin(), ofWave.end());
  waves.push_back(std::move(wave));
}

void DefaultStage::Update(float dt) {
  accumulatedDt += dt;
  // The counter runs 1, 2, 0, so the third call does the work: three frames of 0.02 s reach Play
  // as one step of 0.06 s.
  updateCounter = (updateCounter + 1) % UPDATE_RATE;
  if (updateCounter != 0) return;
  const float elapsed = std::exchange(accumulatedDt, 0.0f);
  // Once there is a result, waves, goals and conditions get no more time, though the conditions
  // are still asked whether they are met.
  if (stageResult == StageResult::Undefined) Play(elapsed);
  // Also after the last blow: the hero may still die of his wounds, or of what a monster leaves behind.
  if (IsLost()) stageResult = StageResult::Failed;
}

void DefaultStage::Play(float dt) {
  UpdateWaves(dt);
  for (const auto& goal : goals) goal->Update(dt);
  for (const auto& condition : losingConditions) condition->Update(dt);

  const auto isAchieved = [](const auto& goal) { return goal->IsAchieved(); };
  // all_of is true for an empty list, so without the first test a stage with no goals would be
  // completed at once.
  if (!goals.empty() && std::all_of(goals.begin(), goals.end(), isAchieved)) {
    stageResult = StageResult::Completed;
  }
}

bool DefaultStage::IsLost() const {
  return std::any_of(losingConditions.begin(), losingConditions.end(),
                     [](const auto& condition) { return condition->IsMet(); });
}

void DefaultStage::UpdateWaves(float dt) {
  if (waves.empty()) return;
  if (!currentWave) StartWave(0);
  DefaultWaveLogic& wave = *waves[*currentWave];
  wave.Update(dt);
  // The new wave gets its first time in the next pass. The last wave stays current and goes on
  // being updated after it has finished.
  if (wave.IsFinished() && *currentWave + 1 < waves.size()) StartWave(*currentWave + 1);
}

void DefaultStage::StartWave(std::size_t index) {
  // Set before the event is raised, so a handler that throws can't make the same wave start again.
  // Index 0 is announced as wave 1.
  currentWave = index;
  try {
    waveCycleEvent.Raise(static_cast<int>(index) + 1, WaveCycle::Start);
  } catch (...) {
    const Engine::Failure failure = Engine::Describe(std::current_exception());
    DLog::LogError(fmt::format("{}\n{}", failure.message, failure.trace));
  }
}

bool DefaultStage::AreAllWavesFinished() const {
  return std::all_of(waves.begin(), waves.end(), [](const auto& wave) { return wave->IsFinished(); });
}

std::string DefaultStage::UnfinishedReason() const {
  for (const auto& wave : waves) {
    if (!wave->IsFinished()) return wave->UnfinishedReason();
  }
  for (const auto& goal : goals) {
    if (!goal->IsAchieved()) return goal->Reason();
  }
  return "Unknown";
}

}  // namespace DungeonLogic
