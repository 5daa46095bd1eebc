/*
 * Sets up the context of a run and sets it going. MapBindings ties the run's signals to their
 * commands, and Launch then dispatches the start signal, which needs those bindings to be in
 * place. The start commands build the run, prepare the interface and the terrain, let the run
 * begin, and set up runes and equipment drops. OnRemove takes the context out of GlobalData, where
 * MapBindings entered it.
 */
#include "app_shell/dungeon/dungeon_context.h"

#include "app_shell/developers/dungeon_commands.h"
#include "app_shell/dungeon/follow_up_commands.h"
#include "app_shell/dungeon/start_dungeon_context_command.h"
#include "app_shell/entry/cross_context_binding_config.h"
#include "app_shell/loading/scene_loader.h"
#include "battle_ui/init_battle_interface_command.h"
#include "battle_ui/outcome/outcome_binding_config.h"
#include "battle_ui/pickups/on_equipment_drop_command.h"
#include "dungeon/contexts/on_entity_creation_completed_command.h"
#include "dungeon/contexts/on_entity_death_command.h"
#include "dungeon/contexts/resurrect_command.h"
#include "interface/scenes/global_data.h"

void DungeonContext::MapBindings() {
  injectionBinder.Get<GlobalData>()->AddLastestContext(*this);

  injectionBinder.BindSingleton<EquipmentPickupNotify>();

  // The order counts. StartDungeonContextCommand has to be first, since it makes and binds the
  // DungeonRun that the follow-up commands inject. It retains itself until its steps are done, and
  // so holds back those after it.
  commandBinder.Bind<StartDungeonContextSignal>()
      .To<StartDungeonContextCommand>()
      .To<InitBattleInterfaceCommand>()
      .To<CheckDisableMapTerrainCmd>()
      .To<FinishSetupDungeonCommand>()
      .To<SetupPowerUpRuneSystem>()
      .To<SetupEquipmentDropSystem>()
      .InSequence();
  // StartDungeonContextCommand::ConnectWorld dispatches this signal and the next one, for each
  // creation and each death it hears of.
  commandBinder.Bind<OnEntityCreationCompletedSignal>().To<OnEntityCreationCompletedCommand>().Pooled();
  commandBinder.Bind<OnEntityDeathSignal>().To<OnEntityDeathCommand>().Pooled();
  commandBinder.Bind<ResurrectSignal>().To<ResurrectCommand>();
  commandBinder.Bind<OnEquipmentDropSignal>().To<OnEquipmentDropCommand>();
  commandBinder.Bind<ShowDungeonPickupSignal>().To<ShowDungeonPickupPopupCmd>();
  commandBinder.Bind<PauseDungeonLogicSignal>().To<PauseDungeonLogicCmd>();
  commandBinder.Bind<SpawnMonsterByAIBehaviourSignal>().To<SpawnMonsterByAIBehaviourCommand>();
  OutcomeBindingConfig::MapBindings(injectionBinder, commandBinder);
  CrossContextBindingConfig::MapBindings(injectionBinder, commandBinder, mediationBinder);
}

void DungeonContext::Launch() { injectionBinder.Get<StartDungeonContextSignal>()->Dispatch(); }

void DungeonContext::OnRemove() { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }

void DungeonContextView::OnStarted() {
  // Catches what Begin throws directly and passes it to the loader that brought the scene up.
  // Failures in the later building steps come through promises and reach the loader from
  // StartDungeonContextCommand.
  try {
    Begin(std::make_shared<DungeonContext>());
  } catch (...) {
    Engine::InjectionBinder::CrossContext().Get<SceneLoader>()->FailLoadingScene(std::current_exception());
  }
}
