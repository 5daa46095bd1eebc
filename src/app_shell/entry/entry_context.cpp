/*
 * Starts the application. The view creates the context when its scene object starts, MapBindings
 * then puts the shared services in the cross-context binder, and Launch dispatches the one signal
 * that runs the startup commands. A failure during startup, or one that the scene loader can't
 * recover from, comes back to FailStart.
 */
#include "app_shell/entry/entry_context.h"

#include "app_shell/entry/init_data_manager_cmd.h"
#include "app_shell/entry/init_game_loop_cmd.h"
#include "app_shell/entry/init_tuning_assets_cmd.h"
#include "app_shell/entry/start_entry_system_command.h"
#include "app_shell/main/main_scene_popup.h"
#include "engine/application.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "foundation/dlog.h"
#include "foundation/scene/application_handler.h"
#include "foundation/service.h"
#include "interface/popups/popup_manager.h"
#include "interface/scenes/global_data.h"
#include "meta_screens/equipment/character_equipment_popup.h"
#include "meta_screens/world_map/worldmap_popup.h"

namespace {

void AddScreens(PopupManager& popupManager) {
  popupManager.AddFullScreen<MainScenePopup>();
  popupManager.AddFullScreen<WorldmapPopup>();
  popupManager.AddFullScreen<CharacterEquipmentPopup>();
  popupManager.AddAutoBack<WorldmapPopup, ShowMainScenePopupSignal>();
  popupManager.AddAutoBack<CharacterEquipmentPopup, ShowMainScenePopupSignal>();
  popupManager.AddBack<CharacterEquipmentPopup, WorldmapPopup, ReShowWorldMapPopupSignal>();
}

}  // namespace

void EntryContext::MapBindings() {
  auto& crossContext = Engine::InjectionBinder::CrossContext();
  const auto globalData = std::make_shared<GlobalData>();
  // Until another context is added, the latest one is this.
  globalData->AddLastestContext(*this);
  crossContext.Bind(globalData);

  const auto popupManager = std::make_shared<PopupManager>();
  AddScreens(*popupManager);
  crossContext.Bind(popupManager);
  // The handler holds its own reference, so the popup manager lives as long as the subscription.
  ApplicationHandler::Instance().onBack.Subscribe([popupManager] { popupManager->ExecuteBack(); });

  // The order matters: the first command holds the sequence until configs and platform services
  // are ready, and InitDataManagerCmd injects the loop that InitGameLoopCmd binds.
  commandBinder.Bind<StartEntryContextSignal>()
      .To<StartEntrySystemCommand>()
      .To<InitGameLoopCmd>()
      .To<InitTuningAssetsCmd>()
      .To<InitDataManagerCmd>()
      .InSequence()
      .Once();

  // StartEntrySystemCommand and SceneLoader inject the context to reach FailStart.
  // shared_from_this needs an owner, which make_shared in OnStarted provides.
  const auto self = std::static_pointer_cast<EntryContext>(shared_from_this());
  crossContext.Bind(self);
  Service::Set(self);
}

void EntryContext::Launch() { injectionBinder.Get<StartEntryContextSignal>()->Dispatch(); }

void EntryContext::FailStart(const std::exception_ptr& cause) const {
  DLog::LogException(cause);
  Root().Require<EntryContextView>().ShowFailure();
  Engine::Application::Current().Fail();
}

void EntryContextView::Fields(Engine::FieldList& fields) { fields.Part("failure", failure); }

void EntryContextView::OnStarted() {
  // FailStart can be called after the scene has changed and still needs this view under the root.
  Engine::SceneManager::Current().KeepAlive(Object());
  Begin(std::make_shared<EntryContext>());
}
