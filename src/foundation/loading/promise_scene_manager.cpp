/*
 * Wraps the loading and unloading of scenes in promises. Both start an operation and leave a
 * shared task to watch its progress and settle the promise.
 */
#include "foundation/loading/promise_scene_manager.h"

#include "engine/tasks/task_runner.h"

namespace PromiseSceneManager {
namespace {

// Checks once a frame. IsDone ends the wait for an operation that finishes short of the wanted
// progress, which would otherwise be polled for ever.
Engine::Task WaitForProgressThenResolve(Operation operation, float progress,
                                        Engine::Promise<Operation> promise) {
  while (operation->Progress() < progress && !operation->IsDone()) co_await Engine::NextFrame();
  try {
    operation->ThrowIfFailed();
    promise.Resolve(operation);
  } catch (...) {
    promise.Reject(std::current_exception());
  }
}

Engine::Promise<Operation> WaitForProgress(const Operation& operation, float progress) {
  const Engine::Promise<Operation> promise;
  Engine::TaskRunner::Shared().Start(WaitForProgressThenResolve(operation, progress, promise));
  return promise;
}

}  // namespace

Engine::Promise<Operation> LoadScene(const std::string& sceneName) {
  const Operation operation = Engine::SceneManager::Current().LoadAsync(sceneName, Engine::SceneMode::Single);
  // Held back before the wait begins, so the scene can't take over until whoever receives the
  // operation allows it.
  operation->AllowActivation(false);
  return WaitForProgress(operation, Engine::SceneOperation::LOADED);
}

Engine::Promise<Operation> UnloadScene(const std::string& sceneName) {
  constexpr float DONE = 1;
  return WaitForProgress(Engine::SceneManager::Current().UnloadAsync(sceneName), DONE);
}

}  // namespace PromiseSceneManager
