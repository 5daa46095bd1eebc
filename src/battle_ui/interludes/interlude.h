#pragma once

#include <memory>
#include <string>

#include "engine/camera/camera_cinematics.h"
#include "engine/tasks/task_runner.h"
#include "foundation/loading/prefab_utils.h"

// What the moments have in common in which the game takes over from the player.
namespace Interlude {

// Each is a task that ends with its run, and already when the player leaves that.
Engine::TaskHandle Start(Engine::Task interlude);
void EndAll();

// Everything that is drawn with the battle screen.
void ShowBattleScreen(bool shown);

// Slow time for some seconds of the game, then the usual pace for some more.
Engine::Task SlowMotion(float timeScale, float duration, float delayAfterwards);

// A place that the camera is sent to, after those that it visits already.
struct CameraStop {
  Engine::Ref<Engine::SceneObject> place;  // may be moved
  bool isReached = false;
  bool isLeft = false;  // also when the camera was called away before it came there
};
struct CameraWay {
  float easeInDuration;
  float holdDuration;
  float zoom = 1;
};
std::shared_ptr<const CameraStop> AddStop(Engine::CameraCinematics& cinematics, const glm::vec3& place,
                                          const CameraWay& way);
Engine::CameraCinematics& CinematicsOf(Engine::SceneObject& camera);

// A component with timings, out of its layout. Without the layout it has its own.
template <class T>
std::shared_ptr<const T> Timings(const std::string& layoutPath) {
  const PrefabUtils::Prefab layout = PrefabUtils::LoadPrefab(layoutPath);
  if (layout == nullptr) return std::make_shared<T>();
  return {layout, &layout->Root().Require<T>()};
}

}  // namespace Interlude
