/*
 * Hurls a target away with a flight and a roll. ThrowModifier gets the clips and the length of the
 * roll and calls for the throw itself through Throw, which starts the upward clip and hands the
 * whole path to the character. ClipsOf also serves other modifiers that let a target fall.
 */
#include "modifiers/families/knock_up/blast.h"

#include "engine/json/member_list.h"
#include "skills/framework/character.h"

namespace Modifiers {
namespace {

class BlastModifier final : public ThrowModifier {
 public:
  BlastModifier(const BlastModifierConfig& config, const ModifierOrigin& origin)
      : ThrowModifier(config, ClipsOf(config.ShowAnimationProfile()), {.toRoll = config.rollDuration},
                      origin),
        blast(config) {}

 protected:
  void Throw(Skills::Character& target) override {
    target.PlayAnimation(clips.UPPER, 1, false, false);
    // The same rollDuration went to ThrowModifier in the constructor, so the roll and the phases
    // timed there agree.
    target.Blast(blast.height, blast.timeToPeak, blast.timeToGround, blast.flightDistance,
                 blast.flightMinSpeed, blast.rollDistance, blast.rollDuration);
  }

 private:
  const BlastModifierConfig& blast;
};

}  // namespace

const Skills::AnimationName::FallClips& ClipsOf(AnimationProfile profile) {
  // Without a default, compilers can warn when a new profile has no case. Far leaves the switch
  // and shares the last return with values outside the enum.
  switch (profile) {
    case AnimationProfile::Medium:
      return Skills::AnimationName::Knockdown::Medium;
    case AnimationProfile::High:
      return Skills::AnimationName::Knockdown::High;
    case AnimationProfile::Far:
      break;
  }
  return Skills::AnimationName::Knockdown::Far;
}

void BlastModifierConfig::Members(Engine::MemberList& members) {
  ThrowModifierConfig::Members(members);
  members("flightDistance", flightDistance);
  members("flightMinSpeed", flightMinSpeed);
  members("rollDistance", rollDistance);
  members("rollDuration", rollDuration);
  members("animationProfile", animationProfile);
}

std::shared_ptr<Modifier> BlastModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<BlastModifier>(*this, origin);
}

}  // namespace Modifiers
