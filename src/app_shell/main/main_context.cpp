/*
 * Sets up the context of the main scene and starts it. The view begins a new MainContext, which
 * maps the bindings of the menu and the world map, and Launch then dispatches the signal that one
 * of those bindings ties to FinishSetupMainContextCmd.
 */
#include "app_shell/main/main_context.h"

#include "app_shell/loading/scene_loader.h"
#include "app_shell/main/finish_setup_main_context_cmd.h"
#include "app_shell/main/main_scene_binding_config.h"
#include "interface/scenes/global_data.h"
#include "meta_screens/world_map/world_map_binding_config.h"

void MainContext::MapBindings() {
  // Undone in OnRemove, so that GlobalData doesn't keep a context that is gone.
  injectionBinder.Get<GlobalData>()->AddLastestContext(*this);
  commandBinder.Bind<FinishSetupMainContextSignal>().To<FinishSetupMainContextCmd>();
  MainSceneBindingConfig().MapBindings(injectionBinder, commandBinder, mediationBinder);
  WorldMapBindingConfig().MapBindings(injectionBinder, commandBinder, mediationBinder);
}

void MainContext::Launch() { injectionBinder.Get<FinishSetupMainContextSignal>()->Dispatch(); }

void MainContext::OnRemove() { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }

void MainContextView::OnStarted() {
  try {
    Begin(std::make_shared<MainContext>());
  } catch (...) {
    // The loader comes from the cross context, which doesn't depend on the context that has just
    // failed to begin.
    Engine::InjectionBinder::CrossContext().Get<SceneLoader>()->FailLoadingScene(std::current_exception());
  }
}
