/*
 * Settles the run before it shows the victory: Win stops the timer, disables input and AI and
 * protects the hero, then waits for ShowVictory and dispatches the win signal. ShowVictory slows
 * time unless the camera is already under way, turns the battle screen off, and sends the camera
 * to a hero who is alive. His rejoicing is started as a task that nobody waits for, so the result
 * can come while it lasts.
 */
#include "battle_ui/interludes/play_dungeon_win_effect_cmd.h"

#include "battle_ui/interludes/interlude.h"
#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "engine/animation/clip_player.h"
#include "engine/scene/field_list.h"
#include "entity_world/components/entity_game_object_component.h"
#include "game_data/stats/stats_component.h"
#include "interface/layout/asset_paths.h"
#include "modifiers/base/modifier_type.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/skill_component.h"

void DungeonWinEffectEditor::Fields(Engine::FieldList& fields) {
  fields("SCALE_TIME", SCALE_TIME);
  fields("SCALE_TIME_DURATION", SCALE_TIME_DURATION);
  fields("DELAY_AFTER_RESUME_SCALE", DELAY_AFTER_RESUME_SCALE);
  fields("ZOOM_DURATION", ZOOM_DURATION);
  fields("ZOOM_AMOUNT", ZOOM_AMOUNT);
  fields("ZOOM_TARGET_OFFSET", ZOOM_TARGET_OFFSET);
}

namespace {

// More than 27 hours, so the camera stays with the hero instead of going back when the hold is
// over.
constexpr float UNTIL_THE_SCENE_ENDS = 99999;  // seconds

Engine::SceneObject& ModelOf(const Entity& fighter) {
  return *fighter.Require<EntityGameObjectComponent>().GameObject();
}

Engine::Task Rejoice(Engine::Ref<Engine::ClipPlayer> clips) {
  constexpr std::string_view VICTORY = "Victory";
  co_await Engine::NextFrame();
  // The clips are held by a Ref and tested after each wait, as the model may be gone by then. A
  // model without this clip is left as it is. The state found here is used only before the next
  // wait.
  const Engine::ClipState* const victory = clips ? clips->Find(VICTORY) : nullptr;
  if (victory == nullptr) co_return;
  clips->Play(VICTORY);
  co_await Engine::Seconds(victory->Length());
  if (clips) clips->Play("Idle");
}

std::shared_ptr<const Interlude::CameraStop> ZoomIn(Engine::CameraCinematics& cinematics, const Entity& hero,
                                                    const DungeonWinEffectEditor& timings) {
  // What the last blow shows comes first.
  const bool isPlaying = cinematics.IsPlaying();
  // A cinematic that is under way keeps its stops, and the hero's is appended behind them.
  // Otherwise old stops are cleared first, and Play is needed to set the camera going.
  if (!isPlaying) cinematics.RemoveAll();
  // The place is taken once, at the call. With the default offset, a hero at (10, 2, 0) makes the
  // camera look at (11.5, 3.5, 0).
  const auto stop =
      Interlude::AddStop(cinematics, ModelOf(hero).transform.Position() + timings.ZOOM_TARGET_OFFSET,
                         {.easeInDuration = timings.ZOOM_DURATION,
                          .holdDuration = UNTIL_THE_SCENE_ENDS,
                          .zoom = timings.ZOOM_AMOUNT});
  if (!isPlaying) cinematics.Play();
  return stop;
}

Engine::Task ShowVictory(Engine::Ref<DungeonLogicDriver> dungeon) {
  constexpr float LET_THE_SCREEN_GO = 0.1f;  // seconds
  const auto timings = Interlude::Timings<DungeonWinEffectEditor>(AssetPaths::DUNGEON_WIN_EFFECT_EDITOR);
  const Engine::Ref cinematics = Interlude::CinematicsOf(dungeon->Camera());

  // When the camera is already showing something, the slow motion and its delay are left out.
  if (!cinematics->IsPlaying()) {
    co_await Engine::Finished(Interlude::Start(Interlude::SlowMotion(
        timings->SCALE_TIME, timings->SCALE_TIME_DURATION, timings->DELAY_AFTER_RESUME_SCALE)));
  }
  Interlude::ShowBattleScreen(false);
  co_await Engine::Seconds(LET_THE_SCREEN_GO);

  // A tester can win for one who lies there.
  const Engine::Ref<Entity> hero = dungeon->EntityToControl();
  if (hero && hero->Require<HealthComponent>().IsAlive()) {
    const auto stop = ZoomIn(*cinematics, *hero, *timings);
    hero->Require<HeroStateMachines::HeroStateMachineComponent>().HeroStateMachine().ChangeToIdleState();
    // Being left counts as well: a camera that was called away beforehand never reaches the stop,
    // and waiting for that alone would keep the result from coming.
    co_await Engine::Until([stop] { return stop->isReached || stop->isLeft; });
    // The hero is tested again, as he may have gone during the wait.
    if (hero) Interlude::Start(Rejoice(ModelOf(*hero).FindInChildren<Engine::ClipPlayer>()));
  }
}

// He would else die of poison while he rejoices, or of what monsters leave behind, and lose stars that he has
// got.
void Protect(const Entity& hero) {
  // Two steps are needed: the first ends the damage over time that is already at work, the second
  // raises his immunity against what is still to come. Nothing here takes that modifier away
  // again.
  hero.Require<Skills::SkillComponent>().Character().InterruptOngoingModifiersOfType(
      Modifiers::ModifierType::DamageOverTime);
  Stats* const immune = hero.Require<StatsComponent>().CharacterStats().FindStats(StatsType::Immune);
  immune->AddModifier(StatsModifierOperator::Addition, 1);
}

// The result comes whatever becomes of the show.
Engine::Task Win(Engine::Ref<DungeonLogicDriver> dungeon,
                 std::shared_ptr<DisableInputAndAISignal> disableInputAndAiSignal,
                 std::shared_ptr<OnAdventureWinSignal> onAdventureWinSignal) {
  DungeonTimerSystem::Of(dungeon->World()).SetEnable(false);
  disableInputAndAiSignal->Dispatch(true);
  if (const Entity* const hero = dungeon->EntityToControl()) Protect(*hero);
  co_await Engine::Finished(Interlude::Start(ShowVictory(dungeon)));
  onAdventureWinSignal->Dispatch();
}

}  // namespace

void PlayDungeonWinEffectCmd::Inject(Engine::Injector& inject) {
  inject(run);
  inject(disableInputAndAiSignal);
  inject(onAdventureWinSignal);
}

void PlayDungeonWinEffectCmd::Execute() {
  Interlude::Start(Win(run->Driver(), disableInputAndAiSignal, onAdventureWinSignal));
}
