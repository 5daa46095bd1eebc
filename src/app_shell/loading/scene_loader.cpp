/*
 * Runs a scene change as a task on the global loop: loading screen first, then the wanted scene on
 * top of it. The scene's own progress fills the first share of the bar, and the new scene reports
 * the rest through AddAssetsProgress. FinishLoadingScene fills what is left and removes the
 * screen; failures go through GoBack.
 */
#include "app_shell/loading/scene_loader.h"

#include "app_shell/loading/scene_name.h"
#include "engine/core/while_alive.h"
#include "engine/scene/scene_manager.h"
#include "foundation/dlog.h"
#include "foundation/loading/promise_scene_manager.h"
#include "interface/scenes/entry_context_injection_name.h"

void SceneLoader::Inject(Engine::Injector& inject) {
  inject(gameLoop, EntryContextInjectionName::GameLoop);
  inject(entryContext);
}

void SceneLoader::LoadScene(const LoadSceneRequest& request) {
  if (inLoadingScene) return DLog::LogError("Is in loading scene");
  currentRequest = request;
  curProgress = 0;
  inLoadingScene = true;
  // Still set from the last change, and AddProgress would drop all parts of this one.
  isFinishing = false;
  // The global loop's runner outlives the scenes.
  change = gameLoop->Timing()->Start(ChangeScene(shared_from_this()));
}

// Static, with the loader as a parameter, so that the coroutine's frame owns a reference while it
// is suspended.
Engine::Task SceneLoader::ChangeScene(std::shared_ptr<SceneLoader> loader) {
  try {
    Engine::SceneManager& scenes = Engine::SceneManager::Current();
    const auto loadingScene = scenes.Load(PromiseSceneManager::LOADING_SCENE);
    while (!loadingScene->IsDone()) co_await Engine::NextFrame();
    loader->ShowLoadingScreen();

    const auto scene = scenes.LoadAsync(loader->currentRequest.SceneName, Engine::SceneMode::Additive);
    // Holds the new scene back until its share of the bar has been handed out.
    scene->AllowActivation(false);
    for (float reported = 0; reported < 1;) {
      scene->ThrowIfFailed();
      // A scene that is held back gets no further than LOADED, so that counts as 1 and ends the
      // loop. If progress goes from 0.5 to LOADED, the bar is given 0.2 twice, 0.4 in all.
      const float progress = scene->Progress() < Engine::SceneOperation::LOADED ? scene->Progress() : 1;
      loader->AddProgress((progress - reported) * SCENE_PERCENTAGE);
      reported = progress;
      co_await Engine::NextFrame();
    }
    scene->AllowActivation(true);
  } catch (...) {
    loader->GoBack(std::current_exception());
  }
}

void SceneLoader::ShowLoadingScreen() {
  loadingSceneView = Engine::SceneManager::Current().FindComponent<LoadingSceneView>();
  loadingSceneView->Active();
  if (currentRequest.enableTip) loadingSceneView->EnableTip();
}

void SceneLoader::AddAssetsProgress(float amount, std::function<void()> onFinishUpdate) {
  // Half of the scene's own loading, 0.5, moves the bar by 0.3.
  AddProgress(ASSETS_PERCENTAGE * amount, std::move(onFinishUpdate));
}

void SceneLoader::AddProgress(float amount, std::function<void()> onFinishUpdate) {
  // Nothing may overtake the last part: its end is the end of the change.
  if (!isFinishing) MoveBar(amount, std::move(onFinishUpdate));
}

void SceneLoader::MoveBar(float amount, std::function<void()> onFinishUpdate) {
  // In these cases the callback isn't called either.
  if (amount == 0 || !inLoadingScene || !loadingSceneView) return;
  loadingSceneView->UpdateProgressBar(amount,
                                      Engine::WhileAlive(this, [this](float value) { curProgress = value; }),
                                      std::move(onFinishUpdate));
}

void SceneLoader::FinishLoadingScene(std::function<void()> onSeen) {
  const auto finish = [this, onSeen = std::move(onSeen)] {
    inLoadingScene = false;
    ForceDestroyLoadingScreen();
    if (onSeen != nullptr) onSeen();
  };
  isFinishing = true;
  // A scene may also have been loaded without this loader.
  if (inLoadingScene && curProgress < 1) {
    // Overtaken moves may have left the bar short, so the rest is measured from what it shows: at
    // 0.85 the last move is 0.15.
    MoveBar(1 - curProgress, Engine::WhileAlive(this, finish));
  } else {
    finish();
  }
}

void SceneLoader::FailLoadingScene(const std::exception_ptr& cause) {
  // Before the new scene is there, the one that fails is being left anyway.
  if (change.IsOver()) {
    GoBack(cause);
  } else {
    DLog::LogException(cause);
  }
}

void SceneLoader::GoBack(const std::exception_ptr& cause) {
  ForceDestroyLoadingScreen();
  // Must be cleared before LoadScene below, which would otherwise refuse.
  inLoadingScene = false;
  const std::string mainScene(EnumName(SceneName::Main));
  // Stops a failing main scene from loading itself again and again.
  if (currentRequest.SceneName == mainScene) return entryContext->FailStart(cause);
  DLog::LogException(cause);
  LoadScene({mainScene});
}

void SceneLoader::ForceDestroyLoadingScreen() {
  if (loadingSceneView) loadingSceneView->ForceDestroy();
}
