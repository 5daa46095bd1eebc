/*
 * Leads a run through its stages and decides how it ends. Each Update moves the environment, the
 * active stage and the gates, then looks for a result, and otherwise carries on the passage to the
 * next stage. In that passage the gate opens, the activator waits for the hero, and the gate is
 * shut behind him before the next stage becomes active. Stages, gates and activators share one
 * index, which StartUp checks by their counts.
 */
#include "dungeon/model/dungeon_logic.h"

#include "ai/battle_queries.h"
#include "foundation/not_null_reference.h"

namespace DungeonLogic {

DungeonLogic::DungeonLogic(std::shared_ptr<DefaultDungeonEnvironment> runEnvironment)
    : environment(std::move(runEnvironment)) {}

// ---- building ----

void DungeonLogic::AddStage(std::unique_ptr<DefaultStage> stage) {
  NotNullReference::Check(stage, "stage");
  // Only the active stage starts waves.
  stage->waveCycleEvent.Subscribe([this](int waveOrder, DefaultStage::WaveCycle cycle) {
    // The order is read when the wave starts, not when the stage is added. The handler keeps this
    // object's address, so the object has to stay where it is.
    stageWaveCycleEvent.Raise(StageOrder(), waveOrder, cycle);
  });
  stages.push_back(std::move(stage));
}

void DungeonLogic::AddGate(std::unique_ptr<GateController> gateController) {
  NotNullReference::Check(gateController, "gate");
  gates.push_back(std::move(gateController));
}

void DungeonLogic::AddStageActivator(std::unique_ptr<StageActivator> stageActivator) {
  NotNullReference::Check(stageActivator, "stageActivator");
  stageActivators.push_back(std::move(stageActivator));
}

void DungeonLogic::StartUp() const {
  if (stages.empty()) throw Engine::Exception("Stages list is empty. Let's config somes beforehand");
  // The last stage has neither gate nor activator: three stages need two of each. The passage
  // indexes both lists by the active stage and relies on this.
  if (stages.size() != gates.size() + 1) {
    throw Engine::Exception(
        fmt::format("Stage count '{}' mismatches gate count '{}'", stages.size(), gates.size()));
  }
  if (stages.size() != stageActivators.size() + 1) {
    throw Engine::Exception(fmt::format("Stage count '{}' mismatches stage activator count '{}'",
                                        stages.size(), stageActivators.size()));
  }
}

// ---- running ----

void DungeonLogic::Start() {
  isStart = true;
  stageCycleEvent.Raise(StageOrder(), StageCycle::Start);
}

void DungeonLogic::Restart() {
  isStart = true;
  dungeonEventDelegateEvent.Raise(DungeonEvent::Restart);
}

void DungeonLogic::Update(float frameTimeInSeconds) {
  if (!isStart) return;
  UpdateParts(frameTimeInSeconds);
  // Comes before the passage, so that finishing the last stage decides the run and no gate is
  // looked up for it.
  if (dungeonResult == DungeonResult::Undefined) EvaluateResult();
  if (IsStageTransitionTakingPlace()) GoOnWithTransition();
}

void DungeonLogic::UpdateParts(float dt) {
  environment->Elapse(dt);
  ActiveStage().Update(dt);
  for (const auto& gate : gates) gate->Update(dt);
  // The activator gets time only once the gate has been seen open, so the hero can't set off the
  // next stage earlier through an update.
  if (isGateOpenedLastTimeCheck) stageActivators[activeStage]->Update(dt);
}

void DungeonLogic::EvaluateResult() {
  const StageResult result = ActiveStage().EvaluationResult();
  if (result == StageResult::Completed && IsLastStage()) {
    stageCycleEvent.Raise(StageOrder(), StageCycle::Clear);
    Decide(DungeonResult::Completed);
  } else if (result == StageResult::Failed) {
    Decide(DungeonResult::Failed);
  }
}

void DungeonLogic::Decide(DungeonResult result) {
  // The first decision stands, and its event is raised once, until ResetResult clears it.
  if (dungeonResult != DungeonResult::Undefined) return;
  dungeonResult = result;
  dungeonResultEventHandler.Raise(result);
}

void DungeonLogic::GoOnWithTransition() {
  GateController& gate = *gates[activeStage];
  if (gate.IsClosed()) {
    gate.Open();
    stageCycleEvent.Raise(StageOrder(), StageCycle::Clear);
  }
  // The flag keeps the opening from being announced again in each frame that the hero takes to
  // walk through.
  if (gate.IsOpened() && !isGateOpenedLastTimeCheck) {
    isGateOpenedLastTimeCheck = true;
    gateCycleEvent.Raise(StageOrder(), GateCycle::Opened);
  }
  if (stageActivators[activeStage]->IsActive()) {
    // Cleared before the index moves on, or the next stage's activator would be updated while its
    // gate is still shut.
    isGateOpenedLastTimeCheck = false;
    gate.Close();
    gate.Seal();
    gate.Update(0);  // in a long frame the hero could turn back into it before it blocks the way
    MoveToNextStage();
  }
}

void DungeonLogic::MoveToNextStage() {
  // Kept before the index changes, so that End names the stage just left and Start the new one.
  const int left = StageOrder();
  ++activeStage;
  stageCycleEvent.Raise(left, StageCycle::End);
  stageCycleEvent.Raise(StageOrder(), StageCycle::Start);
}

// ---- questions and changes ----

void DungeonLogic::ResetResult() {
  dungeonResult = DungeonResult::Undefined;
  // Both levels must be cleared: a stage still marked as failed would decide the run again at the
  // next Update.
  ActiveStage().ResetResult();
}

bool DungeonLogic::IsStageTransitionTakingPlace() const {
  // A completed stage that turns to failed during the passage ends it here, and the run is lost
  // instead.
  return dungeonResult == DungeonResult::Undefined &&
         ActiveStage().EvaluationResult() == StageResult::Completed;
}

int DungeonLogic::ShowMonsterCountOfCurrentStage() const {
  int total = 0;
  for (const auto& [monsterId, count] : ActiveStage().ShowMonsterIdAndSpawnCount()) {
    // Kinds ignored in objectives don't count: entries of 3 and 4 with an ignored one of 2 between
    // them give 7.
    if (!BattleUtils::IgnoreMonsterInObjective(monsterId)) total += count;
  }
  return total;
}

}  // namespace DungeonLogic
