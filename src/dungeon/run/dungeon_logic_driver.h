/*
 * Gives the rest of the game one place to ask about the running dungeon. Most answers are passed
 * straight on to the parts in Run, which Start_ fills and End empties, so they hold only between
 * these two calls. The driver itself keeps just the entities to control and to debug, the
 * objectives and what a restart needs.
 */
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "dungeon/model/dungeon_logic.h"
#include "dungeon/run/dungeon_objective_manager.h"
#include "dungeon/run/entity_spawner.h"
#include "dungeon/run/logic_interface.h"
#include "dungeon/run/loop_phases.h"

// The running dungeon, in its scene. It lies switched off on the object "Logic" until the run has been built.
class DungeonLogicDriver : public Engine::Component, public LogicInterface {
 public:
  static constexpr std::string_view TypeName = "DungeonLogicDriver";

  // Parts held by shared_ptr stay alive at least until End. The two scene objects are only
  // referred to; the scene may destroy them earlier.
  struct Run {
    std::shared_ptr<PromiseWorld> world;
    std::shared_ptr<DungeonLogic::DungeonLogic> dungeonLogic;
    std::shared_ptr<::EntitySpawner> entitySpawner;
    std::shared_ptr<UserInputPollingPhase> userInputPollingPhase;
    std::shared_ptr<PreWorldUpdatePhase> preWorldUpdatePhase;
    std::shared_ptr<PostWorldUpdatePhase> postWorldUpdatePhase;
    Engine::Ref<Engine::SceneObject> camera;
    Engine::Ref<Engine::SceneObject> contextView;  // with it goes everything that the run has bound
  };
  void Start_(Run builtRun);
  void End();  // the run is over; nobody may ask for it any more

  PromiseWorld& World() const override { return *run.world; }
  // Null before ControlEntity has been called and after the entity has gone, so callers have to
  // check.
  Entity* EntityToControl() const override { return entityToControl.Get(); }
  Engine::SceneObject& Camera() const override { return *run.camera; }
  ::DungeonObjectiveManager& DungeonObjectiveManager() const override { return *dungeonObjectiveManager; }
  ::EntitySpawner& EntitySpawner() const override { return *run.entitySpawner; }

  void ControlEntity(Entity& entity) override;
  void DebugEntity(Entity& entity) override { entityToDebug = entity; }
  Entity* EntityToDebug() const override { return entityToDebug.Get(); }
  int GetStageCount() const override { return run.dungeonLogic->StageCount(); }

  // These three give out the listeners of phases that DungeonRun creates and registers with the
  // game loop in Begin. Until then a subscription is kept, but the loop doesn't call it.
  Engine::Event<float>& OnInputPolling() override { return run.userInputPollingPhase->listeners; }
  Engine::Event<float>& OnBeforeUpdateWorld() override { return run.preWorldUpdatePhase->listeners; }
  Engine::Event<float>& OnAfterUpdateWorld() override { return run.postWorldUpdatePhase->listeners; }

  // Puts the result to the rules instead of leaving the scene, so a win from outside is decided in
  // the same place as any other.
  void Win() override { run.dungeonLogic->Decide(DungeonLogic::DungeonResult::Completed); }
  void DoRestart() override;
  void BackToDungeonSelector() override;

  void Fields(Engine::FieldList& fields) override;
  // Covers the case that the scene takes the component away before DungeonRun ends the run.
  void OnDestroyed() override { End(); }

 private:
  void SetUpObjectives();
  void OnStageCycle(int stageOrder, DungeonLogic::DungeonLogic::StageCycle cycle);
  void DeleteEveryone();
  void ReloadWhenNobodyIsLeft();
  void LeaveFor(const std::string& nextScene) const;

  // Registered in Fields under the name "scene", so scene data can set another one.
  std::string scene = "Dungeon";  // its own, to begin anew with
  Run run;
  Engine::Ref<Entity> entityToControl;
  Engine::Ref<Entity> entityToDebug;
  // Made with the driver and never replaced, so listeners may subscribe before Start_, and the
  // handlers that hold a copy count in the same object.
  const std::shared_ptr<::DungeonObjectiveManager> dungeonObjectiveManager =
      std::make_shared<::DungeonObjectiveManager>();
  // Never set back: after the reload a new driver takes over.
  bool isReloading = false;
};
