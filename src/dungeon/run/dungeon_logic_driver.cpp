/*
 * Connects a built run with its scene: it passes deaths, spawns and changes of stage on to the
 * objectives and the listeners, and points the camera at the entity under control. A restart goes
 * through several steps: the rules stop, the entities are deleted after a short wait, and the
 * removal of the last one loads the scene again. Start_ must come before anything that reads the
 * run, and End lets go of it.
 */
#include "dungeon/run/dungeon_logic_driver.h"

#include "engine/camera/camera_cinematics.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "engine/tasks/timers.h"
#include "entity_world/components/entity_game_object_component.h"
#include "modifiers/damage/damage_system.h"

void DungeonLogicDriver::Fields(Engine::FieldList& fields) { fields("scene", scene); }

void DungeonLogicDriver::Start_(Run builtRun) {
  run = std::move(builtRun);
  Engine::Clock::Current().SetTimeScale(1);
  *Logic::instance = this;

  // The handler holds a Ref instead of a bare pointer, so an event that comes after the driver has
  // been destroyed does nothing.
  run.world->EntityWorld().EntityManager().removedEntityEvent.Subscribe([self = Engine::Ref(*this)](Entity*) {
    if (self) self->ReloadWhenNobodyIsLeft();
  });
  run.dungeonLogic->stageCycleEvent.Subscribe([self = Engine::Ref(*this)](int stageOrder, auto cycle) {
    if (self) self->OnStageCycle(stageOrder, cycle);
  });
  // Shares ownership of the objectives, which therefore outlast the driver for as long as this
  // subscription does.
  DamageSystem::Instance().entityDeathEventHandlerLate.Subscribe(
      [objectives = dungeonObjectiveManager](const EntityDeathEventArgs& death) {
        objectives->OnEntityDeath(*death.entity);
      });
  run.entitySpawner->entitySpawnEventHandler.Subscribe(
      [objectives = dungeonObjectiveManager](const EntitySpawner::EntitySpawnEventArgs& spawned) {
        // What a skill calls in wasn't part of the announced count, so it raises the goal: 10
        // announced and 2 called make 12. Other sources leave the goal alone.
        const bool isOpponent = spawned.basicStats.ShowRole() != EntityRole::Environment;
        if (spawned.source == SpawnSource::Skill && isOpponent) objectives->OnReinforcement();
      });
  // The rules were started before this driver subscribed, so the goal of the stage now running has
  // to be set by hand.
  SetUpObjectives();
}

void DungeonLogicDriver::SetUpObjectives() {
  dungeonObjectiveManager->UpdateListGoal(
      {.type = GoalType::KillAllEnemy, .require = run.dungeonLogic->ShowMonsterCountOfCurrentStage()});
}

void DungeonLogicDriver::OnStageCycle(int stageOrder, DungeonLogic::DungeonLogic::StageCycle cycle) {
  using enum DungeonLogic::DungeonLogic::StageCycle;
  if (cycle == Start) {
    // Before the event, so that its listeners already find the new goal.
    SetUpObjectives();
    onChangeStage.Raise(stageOrder, GetStageCount());
  } else if (cycle == Clear) {
    onClearStage.Raise(stageOrder, GetStageCount());
  }
}

void DungeonLogicDriver::ControlEntity(Entity& entity) {
  entityToControl = entity;
  auto& follower = run.camera->Require<Engine::CameraController>();
  // Without this the camera would go on following the entity controlled before.
  follower.RemoveAllTargets();
  follower.AddTarget(*entity.Require<EntityGameObjectComponent>().GameObject());
  follower.CutToTargets();
}

// ---- leaving ----

void DungeonLogicDriver::DoRestart() {
  constexpr float WAIT = 0.1f;  // seconds
  run.dungeonLogic->Stop();     // what still happens wins and loses nothing
  run.dungeonLogic->DefaultEnvironment()->DestroyGates();
  if (auto* const cinematics = run.camera->Find<Engine::CameraCinematics>()) cinematics->Stop();
  Engine::Timers::Current().Start(WAIT, [self = Engine::Ref(*this)] {
    if (self) self->DeleteEveryone();
  });
}

// In every frame, since some may only be joining the fight: a brood, or what somebody leaves behind.
void DungeonLogicDriver::DeleteEveryone() {
  // The subscription holds the world itself, not the driver. Nothing reloads from here: that is
  // left to ReloadWhenNobodyIsLeft, which hears of each removal.
  OnBeforeUpdateWorld().Subscribe([world = run.world](float) {
    for (Entity* const entity : world->EntityWorld().EntityManager().ActiveEntities()) {
      if (entity != nullptr) entity->Delete();
    }
  });
}

// Runs after every removal, not just in a restart: whenever no active entity is left, the scene is
// loaded again. Empty slots in the list don't count as somebody.
void DungeonLogicDriver::ReloadWhenNobodyIsLeft() {
  for (const Entity* const entity : run.world->EntityWorld().EntityManager().ActiveEntities()) {
    if (entity != nullptr) return;
  }
  // Further removals may follow while the scene is changing; the flag lets only the first one load
  // it.
  if (!std::exchange(isReloading, true)) LeaveFor(scene);
}

void DungeonLogicDriver::BackToDungeonSelector() { LeaveFor("DungeonSelector"); }

void DungeonLogicDriver::LeaveFor(const std::string& nextScene) const {
  // What the run has bound goes with the context view, so this comes before the next scene is
  // asked for.
  Engine::Destroy(*run.contextView);
  Engine::SceneManager::Current().Load(nextScene);
}

void DungeonLogicDriver::End() {
  // Both the destruction of the component and that of DungeonRun lead here. A second call finds
  // another instance or none, and leaves that one and its time scale alone.
  if (*Logic::instance == this) {
    *Logic::instance = nullptr;
    // Developers may have let it race.
    Engine::Clock::Current().SetTimeScale(1);
  }
  // Gives up the driver's share in everything of the run. World() and the others that dereference
  // it must not be called after this.
  run = {};
}
