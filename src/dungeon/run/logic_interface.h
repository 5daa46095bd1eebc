#pragma once

#include "engine/core/event.h"
#include "engine/core/per_application.h"
#include "engine/scene/scene_object.h"

class DungeonObjectiveManager;
class Entity;
class EntitySpawner;
class PromiseWorld;

// The running dungeon, for whoever shows it or has to hook into its frames.
class LogicInterface {
 public:
  virtual ~LogicInterface() = default;

  virtual PromiseWorld& World() const = 0;
  virtual Entity* EntityToControl() const = 0;  // the hero; none before he is there and when he has gone
  virtual Engine::SceneObject& Camera() const = 0;
  virtual ::DungeonObjectiveManager& DungeonObjectiveManager() const = 0;
  virtual ::EntitySpawner& EntitySpawner() const = 0;

  // The hero under the player's thumbs, whom alone the camera follows.
  virtual void ControlEntity(Entity& entity) = 0;
  // Whom the developers' panel shows.
  virtual void DebugEntity(Entity& entity) = 0;
  virtual Entity* EntityToDebug() const = 0;

  virtual int GetStageCount() const = 0;
  // Each with a stage's order and the number of stages.
  Engine::Event<int, int> onChangeStage;
  Engine::Event<int, int> onClearStage;

  // In every frame: first the player's input, then the world between its two events. With the seconds that
  // the frame stands for.
  virtual Engine::Event<float>& OnInputPolling() = 0;
  virtual Engine::Event<float>& OnBeforeUpdateWorld() = 0;
  virtual Engine::Event<float>& OnAfterUpdateWorld() = 0;

  // For testers. Nothing when the run has been decided already.
  virtual void Win() = 0;

  // Leaving. Everybody goes, and the same dungeon begins anew.
  virtual void DoRestart() = 0;
  virtual void BackToDungeonSelector() = 0;
};

struct Logic {
  // None while no dungeon runs.
  static inline const Engine::PerApplication<LogicInterface*> instance;
};
