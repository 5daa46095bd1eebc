#pragma once

#include <functional>
#include <memory>
#include <string>

#include "app_shell/entry/entry_context.h"
#include "app_shell/loading/loading_scene_view.h"
#include "engine/context/injector.h"
#include "engine/tasks/task.h"
#include "foundation/time/game_loop.h"

struct LoadSceneRequest {
  std::string SceneName;
  bool enableTip = false;
};

// Changes the scene behind the loading screen. What the new scene then loads for itself moves the same bar,
// and the change lasts until that scene says that it can be seen. One change at a time.
//
// A scene that can't be loaded, or says that it can't start, leads back to the main scene, with the cause in
// the log. When that is the one which fails, the game can't go on.
class SceneLoader final : public std::enable_shared_from_this<SceneLoader> {
 public:
  // How the bar is shared.
  static constexpr float SCENE_PERCENTAGE = 0.4f;
  static constexpr float ASSETS_PERCENTAGE = 0.6f;

  void Inject(Engine::Injector& inject);

  // Refused with an error in the log while a change is under way.
  void LoadScene(const LoadSceneRequest& request);
  bool IsLoading() const { return inLoadingScene; }

  // For the new scene: a part of its own loading, of which the whole is 1. The call comes when the bar has
  // got there, and never if another part overtakes this one.
  void AddAssetsProgress(float amount, std::function<void()> onFinishUpdate = nullptr);
  // The call comes when the player sees it.
  void FinishLoadingScene(std::function<void()> onSeen = nullptr);
  // In place of FinishLoadingScene: the new scene can't start.
  void FailLoadingScene(const std::exception_ptr& cause);

  // A part of the whole bar.
  void AddProgress(float amount, std::function<void()> onFinishUpdate = nullptr);

  void ForceDestroyLoadingScreen();

 private:
  static Engine::Task ChangeScene(std::shared_ptr<SceneLoader> loader);
  void ShowLoadingScreen();
  void GoBack(const std::exception_ptr& cause);
  void MoveBar(float amount, std::function<void()> onFinishUpdate);

  std::shared_ptr<GameLoop> gameLoop;
  std::shared_ptr<EntryContext> entryContext;
  LoadSceneRequest currentRequest;
  Engine::TaskHandle change;  // until the new scene comes
  Engine::Ref<LoadingSceneView> loadingSceneView;
  float curProgress = 0;  // what the bar shows
  bool inLoadingScene = false;
  bool isFinishing = false;
};
