/*
 * Plays a defeat as nested tasks: Lose turns the battle screen off and stops the timer, then waits
 * for ShowDefeat, which itself waits for the slow motion. Only then is the lose signal dispatched.
 * Each inner step is started as a task of its own, and the outer one waits for its end alone.
 */
#include "battle_ui/interludes/play_dungeon_lose_effect_cmd.h"

#include "battle_ui/interludes/interlude.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"

void DungeonLoseByTimeEffectEditor::Fields(Engine::FieldList& fields) {
  fields("SCALE_TIME", SCALE_TIME);
  fields("SCALE_TIME_DURATION", SCALE_TIME_DURATION);
  fields("DELAY_AFTER_RESUME_SCALE", DELAY_AFTER_RESUME_SCALE);
}

namespace {

Engine::Task ShowDefeat() {
  const auto timings =
      Interlude::Timings<DungeonLoseByTimeEffectEditor>(AssetPaths::DUNGEON_LOSE_BY_TIME_EFFECT_EDITOR);
  co_await Engine::Finished(Interlude::Start(Interlude::SlowMotion(
      timings->SCALE_TIME, timings->SCALE_TIME_DURATION, timings->DELAY_AFTER_RESUME_SCALE)));
}

// The result comes whatever becomes of the show.
Engine::Task Lose(Engine::Ref<DungeonLogicDriver> dungeon,
                  std::shared_ptr<OnAdventureLoseSignal> onAdventureLoseSignal) {
  Interlude::ShowBattleScreen(false);
  // This comes before the show, since the seconds of the timer are read for the result only after
  // it.
  DungeonTimerSystem::Of(dungeon->World()).SetEnable(false);
  co_await Engine::Finished(Interlude::Start(ShowDefeat()));
  onAdventureLoseSignal->Dispatch();
}

}  // namespace

void PlayDungeonLoseEffectCmd::Inject(Engine::Injector& inject) {
  inject(run);
  inject(onAdventureLoseSignal);
}

void PlayDungeonLoseEffectCmd::Execute() { Interlude::Start(Lose(run->Driver(), onAdventureLoseSignal)); }
