/*
 * Changes scenes behind a loading screen whose bar is fed from two sides: by the load of the scene
 * itself and by the assets reported through AddAssetsProgress. LoadScene starts the change as a
 * coroutine, and FinishLoadingScene has to end it: it fills the rest of the bar, allows the next
 * load and removes the screen.
 */
#include "app_shell/contexts/scene_loader.h"

#include "app_shell/contexts/entry_context_injection_name.h"
#include "engine/core/while_alive.h"
#include "engine/scene/scene_manager.h"
#include "foundation/dlog.h"
#include "foundation/promise_scene_manager.h"

void SceneLoader::Inject(Engine::Injector& inject) { inject(gameLoop, EntryContextInjectionName::GameLoop); }

void SceneLoader::LoadScene(const LoadSceneRequest& request) {
  if (inLoadingScene) return DLog::LogError("Is in loading scene");
  curProgress = 0;
  inLoadingScene = true;
  // FinishLoadingScene leaves this set, and AddProgress would drop all progress of the new load.
  isFinishing = false;
  // The global loop's runner outlives the scenes.
  gameLoop->Timing()->Start(ChangeScene(shared_from_this(), request));
}

// The coroutine holds the loader by a shared pointer, so it outlives its other owners until the
// change is through. The request is a copy, since the caller's may be gone after the first wait.
Engine::Task SceneLoader::ChangeScene(std::shared_ptr<SceneLoader> loader, LoadSceneRequest request) {
  Engine::SceneManager& scenes = Engine::SceneManager::Current();
  scenes.Load(PromiseSceneManager::LOADING_SCENE);
  co_await Engine::NextFrame();

  loader->loadingSceneView = scenes.FindComponent<LoadingSceneView>();
  loader->loadingSceneView->Active();
  if (request.enableTip) loader->loadingSceneView->EnableTip();

  constexpr float LOADED = 0.9f;  // where a load waits that may not activate its scene yet
  const auto operation = scenes.LoadAsync(request.SceneName, Engine::SceneMode::Additive);
  operation->AllowActivation(false);
  // Each round adds just the increase: progress 0.3 and then 0.5 gives 0.2 * SCENE_PERCENTAGE in
  // the second. From 0.9 on it counts as 1, so the steps add up to the whole SCENE_PERCENTAGE and
  // the loop can end.
  for (float reported = 0; reported < 1;) {
    const float progress = operation->Progress() < LOADED ? operation->Progress() : 1;
    loader->AddProgress((progress - reported) * SCENE_PERCENTAGE);
    reported = progress;
    co_await Engine::NextFrame();
  }
  operation->AllowActivation(true);
}

void SceneLoader::AddAssetsProgress(float amount, std::function<void()> onFinishUpdate) {
  AddProgress(ASSETS_PERCENTAGE * amount, std::move(onFinishUpdate));
}

void SceneLoader::AddProgress(float amount, std::function<void()> onFinishUpdate) {
  // Nothing may overtake the last part: its end is the end of the change.
  if (!isFinishing) MoveBar(amount, std::move(onFinishUpdate));
}

void SceneLoader::MoveBar(float amount, std::function<void()> onFinishUpdate) {
  // Where nothing moves, onFinishUpdate isn't called either.
  if (amount == 0 || !inLoadingScene || !loadingSceneView) return;
  // The bar reports its value back into curProgress, from which FinishLoadingScene works out what
  // is left.
  loadingSceneView->UpdateProgressBar(amount,
                                      Engine::WhileAlive(this, [this](float value) { curProgress = value; }),
                                      std::move(onFinishUpdate));
}

void SceneLoader::FinishLoadingScene() {
  const auto finish = [this] {
    inLoadingScene = false;
    ForceDestroyLoadingScreen();
  };
  isFinishing = true;
  if (curProgress < 1) {
    // Goes around AddProgress, which isFinishing has just closed. At a curProgress of 0.8 the last
    // part is 0.2, and finish runs when the bar has covered it.
    MoveBar(1 - curProgress, Engine::WhileAlive(this, finish));
  } else {
    // A full bar leaves an amount of 0, for which MoveBar would drop the callback.
    finish();
  }
}

void SceneLoader::ForceDestroyLoadingScreen() {
  if (loadingSceneView) loadingSceneView->ForceDestroy();
}
