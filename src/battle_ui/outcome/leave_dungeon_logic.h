#pragma once

#include <functional>
#include <memory>

#include "engine/context/injector.h"
#include "game_data/config/dungeons/dungeon_id.h"

class GlobalData;
class LoadMainSceneSignal;
class MainCharacterData;
class SceneLoader;

// The ways out of a run. Only the first one that the player takes counts: what is tapped until the next scene
// is there does nothing.
class LeaveDungeonLogic {
 public:
  using Record = std::function<void()>;  // writes down what was played

  void Inject(Engine::Injector& inject);

  void Retry(const Record& record);
  void Exit(const Record& record);  // back to where the run was entered from
  void Next();                      // to the following node

  bool IsLeaving() const;

 private:
  DungeonId dungeonId;
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<LoadMainSceneSignal> loadMainSceneSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<SceneLoader> sceneLoader;
  bool isReloading = false;
};
