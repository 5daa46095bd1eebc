/*
 * Plays a timed sequence after a press of the button: Spawning, GuardBreak, Done. Update adds up
 * the frame times and takes the next step when its time has come. One elapsed runs through the
 * whole sequence, so the later threshold is a sum of durations.
 */
#include "app_shell/developers/finish_move_script.h"

#include "battle_ui/input/developer_keys.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "entity_world/entities/entity.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/die_system.h"

void FinishMoveScript::OnButton() {
  // A press during or after a sequence begins it anew.
  step = Step::Spawning;
  elapsed = 0;
  Engine::Clock::Current().SetTimeScale(fastTimeScale);
}

void FinishMoveScript::Update() {
  if (step == Step::Waiting || step == Step::Done) return;
  Engine::Clock& clock = Engine::Clock::Current();
  if (clock.TimeScale() == 0) return;  // the developer has paused the game
  elapsed += clock.DeltaTime();
  // Set again in each frame of this first stretch. With the defaults that is 3 game seconds, about
  // half a real second at scale 6.
  if (elapsed <= forceFastTimeScaleDuration) clock.SetTimeScale(fastTimeScale);
  if (step == Step::Spawning && elapsed >= spawnDuration) {
    step = Step::GuardBreak;
    BreakGuard();
  }
  // With the defaults the guard breaks at 7 and the finish follows at 9. As this is no else
  // branch, one long frame can do both.
  if (step == Step::GuardBreak && elapsed >= spawnDuration + guardBreakDuration) {
    step = Step::Done;
    Finish();
  }
}

// Without a hero or an opponent no skill is ordered, but Update still goes on to Finish.
void FinishMoveScript::BreakGuard() const {
  const Entity* const hero = (*Logic::instance)->EntityToControl();
  const Entity* const boss = hero == nullptr ? nullptr : DeveloperKeys::FindOther(*hero);
  if (boss == nullptr) return;
  boss->Require<HeroStateMachines::HeroStateMachineComponent>().UserInput().OrderSkill(
      SkillId("50000_GuardBreak1_1"));
}

void FinishMoveScript::Finish() const {
  // Slows down before the skill is cast, so the finish doesn't race.
  Engine::Clock::Current().SetTimeScale(normalTimeScale);
  DamageSystem::Instance().DieSystem().CastFinishSkill();
}

void FinishMoveScript::Fields(Engine::FieldList& fields) {
  fields("fastTimeScale", fastTimeScale);
  fields("forceFastTimeScaleDuration", forceFastTimeScaleDuration);
  fields("normalTimeScale", normalTimeScale);
  fields("spawnDuration", spawnDuration);
  fields("guardBreakDuration", guardBreakDuration);
}
