#include "app_shell/main/finish_setup_main_context_cmd.h"

void FinishSetupMainContextCmd::Inject(Engine::Injector& inject) {
  inject(globalData);
  inject(showMainScenePopupSignal);
  inject(sceneLoader);
}

void FinishSetupMainContextCmd::Execute() {
  if (globalData->GetPopupShowAfterLoadMainScene() == PopupKey::MainScene) {
    showMainScenePopupSignal->Dispatch();
  }
  globalData->ResetPopupShowAfterLoadMainScene();
  sceneLoader->FinishLoadingScene();
}
