/*
 * Ties the signals around the end of a run to the commands that answer them. A win and a loss are
 * built alike: the first signal's command settles the outcome and itself sends the second signal,
 * which starts the effect.
 */
#include "battle_ui/outcome/outcome_binding_config.h"

#include "battle_ui/interludes/disable_input_and_ai_logic_cmd.h"
#include "battle_ui/interludes/play_boss_appear_effect_cmd.h"
#include "battle_ui/interludes/play_dungeon_lose_effect_cmd.h"
#include "battle_ui/interludes/play_dungeon_win_effect_cmd.h"
#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "battle_ui/outcome/on_lose_command.h"
#include "battle_ui/outcome/on_win_command.h"
#include "engine/context/command_binder.h"

void OutcomeBindingConfig::MapBindings(Engine::InjectionBinder& injectionBinder,
                                       Engine::CommandBinder& commandBinder) {
  // One instance for all, because it remembers that the player is leaving. With one each, a popup
  // wouldn't know that another has already begun a retry.
  injectionBinder.BindSingleton<LeaveDungeonLogic>();

  commandBinder.Bind<DisableInputAndAISignal>().To<DisableInputAndAILogicCmd>();
  commandBinder.Bind<PlayBossAppearEffectSignal>().To<PlayBossAppearEffectCmd>();

  // OnWinCommand dispatches PlayDungeonWinEffectSignal only after its save, so the effect never
  // runs ahead of the booking.
  commandBinder.Bind<OnWinSignal>().To<OnWinCommand>();
  commandBinder.Bind<PlayDungeonWinEffectSignal>().To<PlayDungeonWinEffectCmd>();
  commandBinder.Bind<OnAdventureWinSignal>().To<OnAdventureWinCmd>();

  commandBinder.Bind<OnLoseSignal>().To<OnLoseCommand>();
  commandBinder.Bind<PlayDungeonLoseEffectSignal>().To<PlayDungeonLoseEffectCmd>();
  commandBinder.Bind<OnAdventureLoseSignal>().To<OnAdventureLoseCmd>();
}
