#pragma once

#include "app_shell/loading/scene_loader.h"
#include "app_shell/main/main_scene_popup.h"
#include "engine/context/command.h"
#include "interface/scenes/global_data.h"
#include "meta_screens/world_map/show_world_map_popup_signal.h"

// Opens the screen that the scene before has asked for, once, or else the main menu.
class FinishSetupMainContextCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<GlobalData> globalData;
  std::shared_ptr<ShowMainScenePopupSignal> showMainScenePopupSignal;
  std::shared_ptr<ShowWorldMapPopupSignal> showWorldMapPopupSignal;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
  std::shared_ptr<SceneLoader> sceneLoader;
};
