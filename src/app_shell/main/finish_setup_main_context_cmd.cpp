/*
 * Chooses the first screen of the main scene, dispatches its signal and then tells the loader that
 * the scene can be seen.
 */
#include "app_shell/main/finish_setup_main_context_cmd.h"

void FinishSetupMainContextCmd::Inject(Engine::Injector& inject) {
  inject(globalData);
  inject(showMainScenePopupSignal);
  inject(showWorldMapPopupSignal);
  inject(injectionBinder);
  inject(sceneLoader);
}

void FinishSetupMainContextCmd::Execute() {
  const PopupKey screen = globalData->GetPopupShowAfterLoadMainScene();
  // Cleared after reading, so the next visit isn't affected.
  globalData->ResetPopupShowAfterLoadMainScene();
  // Any other key leads to the world map.
  if (screen == PopupKey::MainScene) {
    showMainScenePopupSignal->Dispatch();
  } else {
    showWorldMapPopupSignal->Dispatch({ShowWorldMapType::HighestNode, false, injectionBinder});
  }
  sceneLoader->FinishLoadingScene();
}
