/*
 * Wires up the main scene by filling three binders. A bound signal, once dispatched, runs its
 * command, and a bound view gets its mediator, so the screens reach each other through signals
 * without knowing who answers. The bindings that all scenes share are mapped into the same binders
 * first.
 */
#include "app_shell/main/main_scene_binding_config.h"

#include "app_shell/entry/cross_context_binding_config.h"
#include "app_shell/main/main_background_view.h"
#include "app_shell/main/main_scene_popup.h"
#include "engine/context/command_binder.h"
#include "engine/context/injection_binder.h"
#include "engine/context/mediation_binder.h"
#include "game_data/equipment/equipment_commands.h"
#include "meta_screens/equipment/character_equipment_popup.h"
#include "meta_screens/hero_display/character_stat_detail.h"
#include "meta_screens/item_cards/equipment_compare_popup.h"
#include "meta_screens/many_items/auto_equip_equipment_popup.h"
#include "meta_screens/many_items/many_items_signals.h"
#include "meta_screens/many_items/sell_all_equipment_popup.h"
#include "meta_screens/notices/change_display_name_popup.h"

void MainSceneBindingConfig::MapBindings(Engine::InjectionBinder& injectionBinder,
                                         Engine::CommandBinder& commandBinder,
                                         Engine::MediationBinder& mediationBinder) const {
  CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);

  // Sender and listeners must hold the same signal object for a click to arrive, hence a
  // singleton.
  injectionBinder.BindSingleton<ClickEquipmentSlotSignal>();

  // ShowMainScenePopupCmd itself dispatches the signal bound in the next line, so the menu needs
  // both bindings to come up with its background.
  commandBinder.Bind<ShowMainScenePopupSignal>().To<ShowMainScenePopupCmd>();
  commandBinder.Bind<ShowMainBackgroundViewSignal>().To<ShowMainBackgroundViewCmd>();
  commandBinder.Bind<ShowCharacterEquipmentPopupSignal>().To<ShowCharacterEquipmentPopupCmd>();
  commandBinder.Bind<ShowChangeDisplayNamePopupSignal>().To<ShowChangeDisplayNamePopupCmd>();
  // No popup is opened by this one, unlike by the signals whose names begin with Show.
  commandBinder.Bind<ChangeDisplayNameSignal>().To<ChangeDisplayNameCmd>();
  commandBinder.Bind<SellAllEquipmentSignal>().To<SellAllEquipmentCmd>();
  commandBinder.Bind<ShowEquipmentComparePopupSignal>().To<ShowEquipmentComparePopupCmd>();
  commandBinder.Bind<ShowSellAllEquipmentSignal>().To<ShowSellAllEquipmentPopupCmd>();
  commandBinder.Bind<ShowAutoEquipEquipmentPopupSignal>().To<ShowAutoEquipEquipmentPopupCmd>();

  // The mediator holds the signals for equipping, unequipping and auto-equipping, which keeps them
  // out of the view: that one has only to offer UpdateData.
  mediationBinder.Bind<MainBackgroundView>().To<MainBackgroundMediator>();
  mediationBinder.Bind<CharacterEquipmentPopup>().To<CharacterEquipmentPopupMediator>();
  mediationBinder.Bind<CharacterStatDetail>().To<CharacterStatDetailMediator>();
  mediationBinder.Bind<EquipmentComparePopup>().To<EquipmentComparerPopupMediator>();
  mediationBinder.Bind<SellAllEquipmentPopup>().To<SellAllEquipmentPopupMediator>();
  mediationBinder.Bind<AutoEquipEquipmentPopup>().To<AutoEquipEquipmentPopupMediator>();
  mediationBinder.Bind<ChangeDisplayNamePopup>().To<ChangeDisplayNamePopupMediator>();
}
