/*
 * Creates the save controller and the scene loader and binds both across contexts. Inject must
 * have supplied the game loop before Execute runs.
 */
#include "app_shell/contexts/init_data_manager_cmd.h"

#include "app_shell/contexts/entry_context_injection_name.h"
#include "app_shell/contexts/save_trouble_notice.h"
#include "app_shell/contexts/scene_loader.h"
#include "engine/context/injection_binder.h"
#include "foundation/service.h"
#include "game_data/profile/save_and_load_controller.h"

void InitDataManagerCmd::Inject(Engine::Injector& inject) {
  inject(gameLoop, EntryContextInjectionName::GameLoop);
}

void InitDataManagerCmd::Execute() {
  InitSaveAndLoadController();
  Engine::InjectionBinder::CrossContext().Bind(std::make_shared<SceneLoader>());
}

void InitDataManagerCmd::InitSaveAndLoadController() const {
  const auto controller = std::make_shared<SaveAndLoadController>();
  // Subscribed before anyone else can reach the controller, so that trouble during its first use
  // is told to the player too.
  controller->trouble.Subscribe(TellPlayer);
  Service::Set(controller);
  Engine::InjectionBinder::CrossContext().Bind(controller);
  gameLoop->RegisterSimTimeObserver(controller);
}
