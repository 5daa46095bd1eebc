/*
 * Turns loading and unloading a scene into promises. Both start an operation and hand it to a task
 * that looks at its progress once a frame and resolves the promise with it.
 */
#include "foundation/promise_scene_manager.h"

#include "engine/tasks/task_runner.h"

namespace PromiseSceneManager {
namespace {

// Takes its arguments by value, since the coroutine lives on after its caller has returned.
Engine::Task WaitForProgressThenResolve(Operation operation, float progress,
                                        Engine::Promise<Operation> promise) {
  while (operation->Progress() < progress) co_await Engine::NextFrame();
  promise.Resolve(operation);
}

Engine::Promise<Operation> WaitForProgress(const Operation& operation, float progress) {
  const Engine::Promise<Operation> promise;
  Engine::TaskRunner::Shared().Start(WaitForProgressThenResolve(operation, progress, promise));
  return promise;
}

}  // namespace

Engine::Promise<Operation> LoadScene(const std::string& sceneName) {
  const Operation operation = Engine::SceneManager::Current().LoadAsync(sceneName, Engine::SceneMode::Single);
  // Activation stays held back when the promise resolves, so the receiver has to allow it.
  operation->AllowActivation(false);
  constexpr float LOADED = 0.9f;
  return WaitForProgress(operation, LOADED);
}

Engine::Promise<Operation> UnloadScene(const std::string& sceneName) {
  constexpr float DONE = 1;
  return WaitForProgress(Engine::SceneManager::Current().UnloadAsync(sceneName), DONE);
}

}  // namespace PromiseSceneManager
