#pragma once

#include <memory>
#include <vector>

#include "dungeon/model/default_dungeon_environment.h"
#include "dungeon/model/default_stage.h"
#include "dungeon/model/gate_controller.h"
#include "dungeon/model/stage_activator.h"
#include "engine/core/event.h"
#include "foundation/time/time_observers.h"

namespace DungeonLogic {

enum class DungeonResult { Undefined, Completed, Failed };

// The rules of a run. Its stages follow one another: when one is completed, the gate behind it opens; when
// the hero has reached the next one, the gate closes for ever and that stage begins. The last one wins the
// run, and each can lose it.
//
// Stages and gates are counted from 1. Gate k and activator k lie between the stages k and k + 1.
class DungeonLogic final : public SimTimeObserver {
 public:
  enum class StageCycle { Start, Clear, End };
  enum class GateCycle { Opened };
  enum class DungeonEvent { Restart };

  explicit DungeonLogic(std::shared_ptr<DefaultDungeonEnvironment> runEnvironment);

  // Building.
  void AddStage(std::unique_ptr<DefaultStage> stage);
  void AddGate(std::unique_ptr<GateController> gateController);
  void AddStageActivator(std::unique_ptr<StageActivator> stageActivator);
  void StartUp() const;  // fails when the numbers of stages, gates and activators don't fit together

  // Running. A stopped run stands still.
  void Start();
  void Stop() { isStart = false; }
  void Restart();
  void OnSimTime(float dt) override {
    if (dt > 0) Update(dt);  // nothing is decided during a pause
  }
  void Update(float frameTimeInSeconds);

  DungeonResult Result() const { return dungeonResult; }
  void Decide(DungeonResult result);  // nothing when it has been decided already
  void ResetResult();                 // the same stage goes on
  int StageCount() const { return static_cast<int>(stages.size()); }
  bool IsLastStage() const { return activeStage + 1 == stages.size(); }
  bool IsStageTransitionTakingPlace() const;
  int ShowMonsterCountOfCurrentStage() const;  // without those that no objective counts
  std::string UnfinishedReason() const { return ActiveStage().UnfinishedReason(); }  // for developers
  const std::shared_ptr<DefaultDungeonEnvironment>& DefaultEnvironment() const { return environment; }

  Engine::Event<DungeonResult> dungeonResultEventHandler;  // once, when it is decided
  // Clear: its gate begins to open, or the run is won. End: the hero leaves it for the next.
  Engine::Event<int, StageCycle> stageCycleEvent;
  Engine::Event<int, GateCycle> gateCycleEvent;
  Engine::Event<DungeonEvent> dungeonEventDelegateEvent;
  Engine::Event<int, int, DefaultStage::WaveCycle> stageWaveCycleEvent;  // of which stage, which wave

 private:
  int StageOrder() const { return static_cast<int>(activeStage) + 1; }
  DefaultStage& ActiveStage() const { return *stages.at(activeStage); }
  void UpdateParts(float dt);
  void EvaluateResult();
  void GoOnWithTransition();
  void MoveToNextStage();

  const std::shared_ptr<DefaultDungeonEnvironment> environment;
  std::vector<std::unique_ptr<DefaultStage>> stages;
  std::vector<std::unique_ptr<GateController>> gates;
  std::vector<std::unique_ptr<StageActivator>> stageActivators;

  std::size_t activeStage = 0;
  bool isStart = false;
  bool isGateOpenedLastTimeCheck = false;  // and so the next stage's activator is watched
  DungeonResult dungeonResult = DungeonResult::Undefined;
};

}  // namespace DungeonLogic
