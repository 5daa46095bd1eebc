/*
 * Wires up the scene where a developer prepares a run, tying the popup's signal to its command and
 * three views to their mediators. MapBindings enters this context in GlobalData and OnRemove takes
 * it out again, so the two calls have to stay a pair.
 */
#include "app_shell/developers/selector/dungeon_selector_context.h"

#include "app_shell/developers/selector/dungeon_selector_generate_equipment_popup.h"
#include "app_shell/developers/selector/dungeon_selector_view.h"
#include "app_shell/entry/cross_context_binding_config.h"
#include "interface/scenes/global_data.h"

void DungeonSelectorContext::MapBindings() {
  injectionBinder.Get<GlobalData>()->AddLastestContext(*this);

  commandBinder.Bind<ShowGenerateEquipmentPopupSignal>().To<ShowGenerateEquipmentPopupCmd>();

  mediationBinder.Bind<DungeonSelectorCharacterEquipmentView>()
      .To<DungeonSelectorCharacterEquipmentMediator>();
  mediationBinder.Bind<DungeonSelectorView>().To<DungeonSelectorMediator>();
  mediationBinder.Bind<DungeonSelectorGenerateEquipmentPopup>()
      .To<DungeonSelectorGenerateEquipmentPopupMediator>();

  CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);
}

void DungeonSelectorContext::OnRemove() { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }
