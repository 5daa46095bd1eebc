#include "app_shell/main/main_scene_binding_config.h"

#include "app_shell/entry/cross_context_binding_config.h"
#include "app_shell/main/main_scene_popup.h"
#include "engine/context/command_binder.h"
#include "engine/context/injection_binder.h"
#include "game_data/equipment/equipment_commands.h"

void MainSceneBindingConfig::MapBindings(Engine::InjectionBinder& injectionBinder,
                                         Engine::CommandBinder& commandBinder,
                                         Engine::MediationBinder& mediationBinder) const {
  injectionBinder.BindSingleton<ShowMainScenePopupSignal>();
  CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);

  commandBinder.Bind<SellAllEquipmentSignal>().To<SellAllEquipmentCmd>();
}
