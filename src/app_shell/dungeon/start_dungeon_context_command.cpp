/*
 * Builds a run step by step while the loading screen waits. Execute makes and binds the
 * DungeonRun, then works through Steps in order, each returning a promise that the next one waits
 * for. Build wraps a method of the run and reports its share of the progress, while ConnectWorld
 * and ConnectRules turn the run's events into signals of the context. Success releases the
 * command, and a failure goes to the scene loader.
 */
#include "app_shell/dungeon/start_dungeon_context_command.h"

#include "dungeon/contexts/dungeon_context_injection_name.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/context.h"
#include "foundation/dlog.h"
#include "foundation/scene/camera_utils.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "interface/tuning/tuning_asset_data.h"

void StartDungeonContextCommand::Inject(Engine::Injector& inject) {
  inject(dungeonId);
  // The name must be the one under which EnterDungeonLogic::Enter binds the hero.
  inject(hero, EntryContextInjectionName::MainCharacterDataEnterDungeon);
  inject(configManager);
  inject(globalData);
  inject(sceneLoader);
  inject(injectionBinder);
}

void StartDungeonContextCommand::Execute() {
  // The steps finish after Execute has returned, so the command has to be kept until Release is
  // called at their end.
  Retain();
  run = std::make_shared<DungeonRun>(
      DungeonRun::Request{.dungeonId = dungeonId,
                          .hero = hero,
                          .configManager = configManager,
                          .uiRoot = CameraUtils::GetCamera(CameraGroup::UI_1),
                          .contextView = globalData->GetLastestContext().Root()});
  // Bound before the steps begin, so the run can already be injected while it is still being
  // built.
  injectionBinder->Bind(run);
  injectionBinder->Bind(run->CharacterIdOfCharacterToControl(),
                        DungeonContextInjectionName::CharacterIdOfCharacterToControl);
  // The command is gone once it is released, so it can't be the one that hears of a failure after that.
  const auto fail = [loader = sceneLoader](const std::exception_ptr& cause) {
    loader->FailLoadingScene(cause);
  };
  Engine::Sequence(Steps()).Then(Engine::WhileAlive(this, [this] { Release(); })).Catch(fail);
}

// The order follows what each step needs. ConnectWorld comes after InitPromiseWorld, whose world
// it listens to, and before SpawnEntityToControl, so that the creation of the player's entity is
// heard. ConnectRules stands between making the dungeon logic and starting it, so no result is
// missed. The shares written here make 0.03 + 0.5 + 0.4 + 0.03 + 0.04 = 1, so a new share has to
// be taken from the others.
std::vector<StartDungeonContextCommand::Step> StartDungeonContextCommand::Steps() const {
  return {
      Build(&DungeonRun::InitMapVisual, 0.03f),
      Build(&DungeonRun::InitGameLoop),
      Build(&DungeonRun::PreloadCharacterPrefabsAndSkills, 0.5f),
      Build(&DungeonRun::InitCharacterGameObjectPool, 0.4f),
      Build(&DungeonRun::InitPromiseWorld),
      InitHackTool,
      Engine::WhileAlive(this, [this] { return ConnectWorld(); }),
      Build(&DungeonRun::InitDungeonLogic, 0.03f),
      Engine::WhileAlive(this, [this] { return ConnectRules(); }),
      Build(&DungeonRun::StartDungeonLogic),
      Build(&DungeonRun::SpawnEntityToControl, 0.04f),
  };
}

StartDungeonContextCommand::Step StartDungeonContextCommand::Build(Engine::Promise<> (DungeonRun::*step)(),
                                                                   float share) const {
  return Engine::WhileAlive(this, [this, step, share] {
    // The pointer is fetched with get() because shared_ptr has no ->* operator. Progress is added
    // only when the step's promise resolves, so a failed step adds none.
    return (run.get()->*step)().Then([loader = sceneLoader, share] { loader->AddAssetsProgress(share); });
  });
}

// For developers. A run does without it.
Engine::Promise<> StartDungeonContextCommand::InitHackTool() {
  // Catching the failure here turns it into a logged success, so the steps after it still run.
  return TuningAssetData::InitHackTool().Catch(
      [](const std::exception_ptr& failure) { DLog::LogException(failure); });
}

Engine::Promise<> StartDungeonContextCommand::ConnectWorld() const {
  // The handlers capture signals and not the command, since these events go on coming after the
  // command has been released.
  run->World().entityCreationEventHandler.Subscribe(
      [signal = injectionBinder->Get<OnEntityCreationCompletedSignal>()](
          const PromiseWorld::EntityCreationEventArg& created) {
        signal->Dispatch(created.entity, created.entityType);
      });
  DamageSystem::Instance().entityDeathEventHandlerLate.Subscribe(
      [signal = injectionBinder->Get<OnEntityDeathSignal>()](const EntityDeathEventArgs& death) {
        // Whatever is wrong with a death's skill, those after this have to hear of the death, or the run
        // would have no end.
        DLog::Guarded([&] { signal->Dispatch(death); });
      });
  return Engine::Promise<>::Resolved();
}

Engine::Promise<> StartDungeonContextCommand::ConnectRules() const {
  // A result other than these two dispatches nothing.
  run->Rules().dungeonResultEventHandler.Subscribe(
      [won = injectionBinder->Get<OnWinSignal>(),
       lost = injectionBinder->Get<OnLoseSignal>()](DungeonLogic::DungeonResult result) {
        if (result == DungeonLogic::DungeonResult::Completed) won->Dispatch();
        if (result == DungeonLogic::DungeonResult::Failed) lost->Dispatch();
      });
  // There is nothing to wait for, but a step has to return a promise, so it gives one that is
  // already resolved.
  return Engine::Promise<>::Resolved();
}
