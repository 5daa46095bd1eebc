/*
 * Creates the feedback trigger, the popup notifier, the save controller and the scene loader, and
 * binds them for all contexts. The trigger and the controller are also registered with the game
 * loop, so InitGameLoopCmd must have run before.
 */
#include "app_shell/entry/init_data_manager_cmd.h"

#include "app_shell/entry/save_trouble_notice.h"
#include "app_shell/loading/scene_loader.h"
#include "engine/context/injection_binder.h"
#include "foundation/service.h"
#include "game_data/profile/save_and_load_controller.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "meta_screens/notices/ask_for_feedback_trigger_logic.h"
#include "meta_screens/notices/popup_notify_manager.h"

void InitDataManagerCmd::Inject(Engine::Injector& inject) {
  inject(gameLoop, EntryContextInjectionName::GameLoop);
}

void InitDataManagerCmd::Execute() {
  InitAskForFeedbackTriggerLogic();
  InitPopupNotifyManager();
  InitSaveAndLoadController();
  // The loader injects the game loop and the EntryContext, both bound by now.
  Engine::InjectionBinder::CrossContext().Bind(std::make_shared<SceneLoader>());
}

void InitDataManagerCmd::InitAskForFeedbackTriggerLogic() const {
  const auto trigger = std::make_shared<AskForFeedbackTriggerLogic>();
  Engine::InjectionBinder::CrossContext().Bind(trigger);
  gameLoop->RegisterSimTimeObserver(trigger);
}

void InitDataManagerCmd::InitPopupNotifyManager() {
  const auto manager = std::make_shared<PopupNotifyManager>();
  manager->Setup();
  Engine::InjectionBinder::CrossContext().Bind(manager);
}

void InitDataManagerCmd::InitSaveAndLoadController() const {
  const auto controller = std::make_shared<SaveAndLoadController>();
  // Subscribed before the controller is shared, so that trouble met by its first user is told as
  // well.
  controller->trouble.Subscribe(TellPlayer);
  Service::Set(controller);
  Engine::InjectionBinder::CrossContext().Bind(controller);
  gameLoop->RegisterSimTimeObserver(controller);
}
