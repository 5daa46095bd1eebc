/*
 * Turns joystick movement into a shorter stun. OnUpdate looks for a change of direction in each
 * update, and a struggle then lowers the target's ExtraStunDuration and puts a fresh shake on it.
 * The latest shake is remembered, so that Undo can take it away together with this modifier.
 */
#include "modifiers/families/control/stun_break.h"

#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "engine/json/member_list.h"
#include "foundation/not_null_reference.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

using HeroStateMachines::HeroStateMachineComponent;

// Only the movement: a struggle is seen at once, and without effects.
std::shared_ptr<const VibrateModifierConfig> BareShake(const VibrateModifierConfig& vibrate) {
  // The configured shake serves every struggle, so a copy is changed and the original keeps its
  // delay and effects.
  const auto bare = std::make_shared<VibrateModifierConfig>(vibrate);
  bare->delayToApplyInFrames = 0;
  bare->vfx.clear();
  return bare;
}

class StunBreakModifier final : public BaseModifier {
 public:
  StunBreakModifier(const StunBreakModifierConfig& breakConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(breakConfig) {
    EndAfter(config.duration);
  }

  bool IsBuff() const override { return true; }
  void OnCharacterDeath(Skills::Character&) override { Leave(); }  // the dead don't struggle

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {}

  void OnUpdate(float) override {
    const auto* const control = targetEntity->GetComponent<HeroStateMachineComponent>();
    // A target without a state machine has no input to read, so it can't struggle.
    if (control != nullptr && control->UserInput().IsJoyStickDirectionJustChanged()) Struggle();
  }

  // A shake that goes on without it would be that of somebody who has given up.
  void Undo() override {
    // The lock fails when the shake is already gone, and then there is nothing to remove.
    if (const auto last = shake.lock()) Target().RemoveModifier(*last);
  }

 private:
  void Struggle() {
    if (Stats* const stun = FindTargetStats(StatsType::ExtraStunDuration)) {
      // Turns add up: with a reduction of 0.2, three of them take 0.6 off the stat.
      ChangeStats(*stun, StatsModifierOperator::Addition, -config.reduction);
    }
    NotNullReference::Check(config.vibrate, "vibrate");
    const auto vibrate = std::make_shared<const ModifierInfo>(BareShake(*config.vibrate));
    // The fighter is both ends of the shake. The info goes along in the origin, because modifiers
    // here keep a mere reference to their config.
    const auto next = vibrate->Config().CreateModifier({vibrate, {*targetEntity, *targetEntity}, services});
    shake = next;
    Target().AddModifier(next);
  }

  const StunBreakModifierConfig& config;
  std::weak_ptr<Modifier> shake;  // the latest; its target owns it
};

}  // namespace

void StunBreakModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("reduction", reduction);
  members("vibrate", vibrate);
}

std::shared_ptr<Modifier> StunBreakModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<StunBreakModifier>(*this, origin);
}

}  // namespace Modifiers
