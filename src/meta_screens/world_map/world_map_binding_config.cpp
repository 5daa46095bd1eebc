/*
 * Connects the world map's signals, commands, popups and mediators. Showing goes from a signal to
 * a command, while reshowing and hiding reach the popup through its mediator, so those two signals
 * are singletons: sender and listener must share one object.
 */
#include "meta_screens/world_map/world_map_binding_config.h"

#include "engine/context/command_binder.h"
#include "engine/context/mediation_binder.h"
#include "meta_screens/world_map/worldmap_popup.h"

void WorldMapBindingConfig::MapBindings(Engine::InjectionBinder& injectionBinder,
                                        Engine::CommandBinder& commandBinder,
                                        Engine::MediationBinder& mediationBinder) const {
  injectionBinder.BindSingleton<ReShowWorldMapPopupSignal>();
  injectionBinder.BindSingleton<HideWorldMapPopupSignal>();

  commandBinder.Bind<ShowWorldMapPopupSignal>().To<ShowWorldmapPopupCmd>();
  commandBinder.Bind<ShowNodeInfoPopupSignal>().To<ShowNodeInfoPopupCmd>();

  mediationBinder.Bind<WorldmapPopup>().To<WorldMapPopupMediator>();
  mediationBinder.Bind<NodeInfoPopup>().To<NodeInfoPopupMediator>();
}
