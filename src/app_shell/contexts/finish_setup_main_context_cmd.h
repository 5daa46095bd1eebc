#pragma once

#include "app_shell/contexts/global_data.h"
#include "app_shell/contexts/main_scene_popup.h"
#include "app_shell/contexts/scene_loader.h"
#include "engine/context/command.h"

// Opens the screen that the scene before has asked for, once, or else the main menu.
class FinishSetupMainContextCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<ShowMainScenePopupSignal> showMainScenePopupSignal;
  std::shared_ptr<SceneLoader> sceneLoader;
};
