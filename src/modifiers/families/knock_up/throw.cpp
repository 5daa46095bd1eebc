/*
 * Carries a target through a throw as a chain of timed states, from the rise to getting back up.
 * Attaching turns the target and calls the subclass's Throw. After that OnUpdate alone moves the
 * state on, mostly by comparing stateElapsed with the record's times and the pauses. The step out
 * of Grounding waits for contact with the ground instead. The clips for falling and landing are
 * blended as the record's table says.
 */
#include "modifiers/families/knock_up/throw.h"

#include "engine/json/json.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/text/string_extension.h"

namespace Modifiers {

// ---- the record ----

void ThrowModifierConfig::Members(Engine::MemberList& members) {
  KnockUpModifierConfig::Members(members);
  members("height", height);
  members("timeToPeak", timeToPeak);
  members("timeToGround", timeToGround);
  members("animationMixingTable", animationMixingTable);
  members("movement", movement);
  members("facing", facing);
}

// Scans the rows in order and the first match wins. "UpperToFallLoop;Crossfade;0.1" splits into
// the mix, the play method Crossfade and a fade of 0.1 seconds. A row with too few fields makes
// at() throw.
AnimationMixing ThrowModifierConfig::FindAnimMixing(AnimationMix mix) const {
  for (const std::string& row : animationMixingTable) {
    const std::vector<std::string_view> fields = StringExtension::SplitAt(row, ';');
    if (ParseEnum<AnimationMix>(fields.at(0)) != mix) continue;
    return {ParseEnum<HeroStateMachines::PlayMethod>(fields.at(1)), Engine::ReadJson<float>(fields.at(2))};
  }
  throw Engine::KeyNotFoundException("Missing AnimationMixing for " + EnumText(mix));
}

// ---- the modifier ----

ThrowModifier::ThrowModifier(const ThrowModifierConfig& config,
                             const Skills::AnimationName::FallClips& fallClips, Pauses throwPauses,
                             const ModifierOrigin& origin)
    : KnockUpModifier(config, origin),
      clips(fallClips),
      thrown(config),
      pauses(throwPauses),
      hitPosition(origin.source.projectilePosition) {}

std::string ThrowModifier::Name() const {
  return fmt::format("{}({}/{})", EnumText(Type()), EnumText(ShowAttachType()), EnumText(state));
}

void ThrowModifier::OnDelayedAttachAsMain(Skills::Character& target) {
  KnockUpModifier::OnDelayedAttachAsMain(target);
  // Turning comes before Throw, so a subclass launches a target whose facing is already settled.
  TurnToBePushed(targetEntity->Require<MovementComponent>(), casterEntity->Require<MovementComponent>(),
                 hitPosition, thrown.ShowMovementBehavior(), thrown.ShowFacingBehavior());
  Throw(target);
}

// In one frame it may pass through several states.
void ThrowModifier::OnUpdate(float dt) {
  // The checks below stand in the order of the states, so a state entered here can be left in the
  // same call. With toFloat at 0, Floating passes straight on to Fall.
  stateElapsed += dt;
  if (state == State::Peaking && stateElapsed >= thrown.timeToPeak) Enter(State::Floating);
  if (state == State::Floating && stateElapsed >= pauses.toFloat) Fall();
  if (state == State::Grounding && Target().IsOnGround()) TouchGround();
  if (state == State::Rolling && stateElapsed >= pauses.toRoll) Enter(State::Lying);
  if (state == State::Lying && stateElapsed >= thrown.timeToLie + ExtraLyingDuration()) GetUp();
  if (state == State::LieToIdle && stateElapsed >= thrown.lieToIdleDuration) End();
}

void ThrowModifier::Enter(State next) {
  state = next;
  // Time beyond the limit is dropped: a peak due at 0.3 but noticed at 0.35 starts Floating at 0,
  // not at 0.05.
  stateElapsed = 0;
}

void ThrowModifier::Fall() {
  Enter(State::Grounding);
  Play(clips.FALL_LOOP, AnimationMix::UpperToFallLoop);
}

void ThrowModifier::TouchGround() {
  Enter(State::Rolling);
  Play(clips.FALL_TO_LIE, AnimationMix::FallLoopToLie);
  // Queued behind the landing clip, so it must come after Play.
  Target().QueueAnimation(clips.LIE_LOOP);
  Land();
}

void ThrowModifier::GetUp() {
  Enter(State::LieToIdle);
  // A dead target gets no clip for rising, but the state still runs its time and ends the
  // modifier.
  if (IsTargetAlive()) Target().PlayAnimation(clips.LIE_TO_IDLE, 1, false, false);
}

void ThrowModifier::Play(const char* clip, AnimationMix mix) const {
  const AnimationMixing mixing = thrown.FindAnimMixing(mix);
  TargetAnimation().PlayAnimation(clip, 1, mixing.playMethod, mixing.fade, 0);
}

// May change while the target lies.
float ThrowModifier::ExtraLyingDuration() const {
  // Read anew in each frame of Lying. A timeToLie of 0.5 and a stat of 0.3 keep the target down
  // for 0.8 seconds; without the stat nothing is added.
  const Stats* const extra = FindTargetStats(StatsType::ExtraLyingDuration);
  return extra == nullptr ? 0 : extra->BakedFloatValue();
}

}  // namespace Modifiers
