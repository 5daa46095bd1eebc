/*
 * Throws a target up in an arc that may pause at its peak. ThrowModifier runs the phases and calls
 * Throw, which starts the upward clip and the jump. The clips come from outside, so one modifier
 * class serves knockdown, launcher and trip.
 */
#include "modifiers/families/knock_up/knockdown.h"

#include "engine/json/member_list.h"
#include "skills/framework/character.h"

namespace Modifiers {
namespace {

class KnockdownModifier final : public ThrowModifier {
 public:
  KnockdownModifier(const KnockdownModifierConfig& config, const Skills::AnimationName::FallClips& fallClips,
                    const ModifierOrigin& origin)
      : ThrowModifier(config, fallClips, {.toFloat = config.floatingDuration}, origin), knockdown(config) {}

 protected:
  void Throw(Skills::Character& target) override {
    target.PlayAnimation(clips.UPPER, 1, true, false);
    // floatingDuration also went to ThrowModifier in the constructor; both need the same value, or
    // the phases there drift from the jump.
    target.JumpOverDistance(knockdown.height, knockdown.timeToPeak, knockdown.distance,
                            knockdown.timeToGround, knockdown.floatingDuration, true);
  }

 private:
  const KnockdownModifierConfig& knockdown;
};

}  // namespace

void KnockdownModifierConfig::Members(Engine::MemberList& members) {
  ThrowModifierConfig::Members(members);
  members("distance", distance);
  members("floatingDuration", floatingDuration);
}

std::shared_ptr<Modifier> KnockdownModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // Clips is virtual, so a launcher's config gets the High clips here without a CreateModifier of
  // its own.
  return std::make_shared<KnockdownModifier>(*this, Clips(), origin);
}

}  // namespace Modifiers
