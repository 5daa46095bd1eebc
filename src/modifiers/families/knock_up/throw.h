/*
 * Declares the record and the abstract modifier that throws share. The record holds the arc's
 * numbers and keeps its choices as text, which the Show methods and FindAnimMixing parse on
 * demand. The modifier owns the sequence of states and seals the attach and update hooks, leaving
 * a subclass to supply the launch in Throw, along with the clips and pauses it passes to the
 * constructor.
 */
#pragma once

#include "character_control/animation.h"
#include "foundation/text/choice.h"
#include "modifiers/families/control/push_direction.h"
#include "modifiers/families/knock_up/knock_up.h"
#include "skills/config/animation_name.h"

namespace Modifiers {

// Changes of clips that a throw's table says something about.
enum class AnimationMix { UpperToFallLoop, FallLoopToLie, LieToLieLoop, LieLoopToIdle };

// One row of the table, parsed: how the next clip starts and how long it blends in.
struct AnimationMixing {
  HeroStateMachines::PlayMethod playMethod;
  float fade;  // seconds
};

// A knock-up that follows an arc through the air. Times are in seconds.
struct ThrowModifierConfig : KnockUpModifierConfig {
  float height = 0;
  float timeToPeak = 0;
  float timeToGround = 0;
  // Each row reads "mix;play method;fade". These two are the mixes that ThrowModifier looks up, so
  // a table that replaces them needs both.
  std::vector<std::string> animationMixingTable{"UpperToFallLoop;Crossfade;0.1", "FallLoopToLie;Play;0"};
  Choice<MovementBehavior> movement = "FollowCasterFacing";
  Choice<FacingBehavior> facing = "TowardCaster";

  void Members(Engine::MemberList& members) override;

  MovementBehavior ShowMovementBehavior() const { return ParseEnum<MovementBehavior>(movement); }
  FacingBehavior ShowFacingBehavior() const { return ParseEnum<FacingBehavior>(facing); }
  AnimationMixing FindAnimMixing(AnimationMix mix) const;  // fails when the table lacks it

 protected:
  using KnockUpModifierConfig::KnockUpModifierConfig;
};

class ThrowModifier : public KnockUpModifier {
 public:
  // Listed in the order they are passed through; none is returned to.
  enum class State { Peaking, Floating, Grounding, Rolling, Lying, LieToIdle };

  // What not every throw has.
  struct Pauses {
    // Seconds spent in Floating before the fall clip starts; 0 skips the pause within the same
    // update.
    float toFloat = 0;  // at the peak
    // Seconds in Rolling, counted from touching the ground, before the time in Lying begins.
    float toRoll = 0;   // on the ground
  };

  ThrowModifier(const ThrowModifierConfig& config, const Skills::AnimationName::FallClips& fallClips,
                Pauses throwPauses, const ModifierOrigin& origin);

  std::string Name() const override;

 protected:
  // Called on attaching, after the base class has attached and the target has been turned. It has
  // to start the movement itself, since the states here only keep time and play clips.
  virtual void Throw(Skills::Character& target) = 0;

  void OnDelayedAttachAsMain(Skills::Character& target) final;
  void OnUpdate(float dt) final;
  // Only the rise counts; from Floating onwards the answer is no.
  bool CanHitWall() const final { return state == State::Peaking; }
  bool IsGettingUp() const final { return state == State::LieToIdle; }

  const Skills::AnimationName::FallClips& clips;

 private:
  void Enter(State next);
  void Fall();
  void TouchGround();
  void GetUp();
  void Play(const char* clip, AnimationMix mix) const;
  float ExtraLyingDuration() const;

  // A reference, like clips, so the record and the clips must outlive the modifier.
  const ThrowModifierConfig& thrown;
  const Pauses pauses;
  // Copied at creation, because the turn that uses it happens only on the delayed attach.
  const glm::vec2 hitPosition;
  State state = State::Peaking;
  // Seconds since the current state was entered; Enter sets it back to 0.
  float stateElapsed = 0;
};

}  // namespace Modifiers

// The first field of a table row has to be spelled as one of these names.
template <>
inline constexpr std::pair<Modifiers::AnimationMix, std::string_view> ENUM_NAMES<Modifiers::AnimationMix>[] =
    {
        {Modifiers::AnimationMix::UpperToFallLoop, "UpperToFallLoop"},
        {Modifiers::AnimationMix::FallLoopToLie, "FallLoopToLie"},
        {Modifiers::AnimationMix::LieToLieLoop, "LieToLieLoop"},
        {Modifiers::AnimationMix::LieLoopToIdle, "LieLoopToIdle"},
};

template <>
inline constexpr std::pair<Modifiers::ThrowModifier::State, std::string_view>
    ENUM_NAMES<Modifiers::ThrowModifier::State>[] = {
        {Modifiers::ThrowModifier::State::Peaking, "Peaking"},
        {Modifiers::ThrowModifier::State::Floating, "Floating"},
        {Modifiers::ThrowModifier::State::Grounding, "Grounding"},
        {Modifiers::ThrowModifier::State::Rolling, "Rolling"},
        {Modifiers::ThrowModifier::State::Lying, "Lying"},
        {Modifiers::ThrowModifier::State::LieToIdle, "LieToIdle"},
};
