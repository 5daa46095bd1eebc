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
  globalData->ResetPopupShowAfterLoadMainScene();
  // The main menu ends the change of scenes itself, once its hero has been loaded.
  if (screen == PopupKey::MainScene) return showMainScenePopupSignal->Dispatch();
  showWorldMapPopupSignal->Dispatch({ShowWorldMapType::HighestNode, false, injectionBinder});
  sceneLoader->FinishLoadingScene();
}
