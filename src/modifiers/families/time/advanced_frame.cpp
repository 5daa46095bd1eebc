/*
 * Lets a caster go on sooner after a hit, by moving the start of combo windows and the end of a
 * skill's channeling. CreateModifier makes the caster the target; on attach the modifier notes the
 * caster's state and shifts the times, OnUpdate ends it when that state is left, and OnDetach
 * gives the original times back. The times belong to the equipped skills and to the skill that
 * hit, not to the modifier, so a shift stays until it is given back.
 */
#include "modifiers/families/time/advanced_frame.h"

#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/state_name.h"
#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/base_modifier.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/framework/skill.h"

namespace Modifiers {
namespace {

namespace StateName = HeroStateMachines::StateName;

class AdvancedFrameModifier final : public BaseModifier {
 public:
  AdvancedFrameModifier(const AdvancedFrameModifierConfig& advanceConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(advanceConfig), skill(origin.source.skill) {}

  bool IsBuff() const override { return true; }

  // One that is replaced leaves the windows as they are: another hit opens them still sooner.
  void OnDetach(Skills::Character& target) override {
    if (IsInEffect()) GiveBack();
    BaseModifier::OnDetach(target);
  }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    stateAtAttachMoment = CurrentState();
    // Only the combo windows depend on this. The channeling of the skill below is shortened in
    // whatever state the caster is.
    const bool isInCombo = stateAtAttachMoment == StateName::COMBO_ATTACK_1 ||
                           stateAtAttachMoment == StateName::COMBO_ATTACK_2 ||
                           stateAtAttachMoment == StateName::COMBO_ATTACK_3;
    if (isInCombo) {
      // Frames count at 30 a second: a valueInFrame of 6 opens the windows 0.2 seconds sooner.
      const float value = FrameAndSecondsConverter::_30Fps.FramesToSeconds(config.valueInFrame);
      ForEachComboWindow([value](AttackStateWindow& window) { window.StartSoonerBy(value); });
    }
    // A modifier may come without a skill; then only the combo part applies.
    if (skill) {
      skill->EndChannelingSoonerBy(
          FrameAndSecondsConverter::_30Fps.FramesToSeconds(config.channelingValueInFrame));
    }
  }

  void OnUpdate(float) override {
    if (CurrentState() != stateAtAttachMoment) End();
  }

 private:
  // Returns a copy, because the name taken at the attach is compared in later updates, when the
  // state machine may have moved on.
  std::string CurrentState() const {
    const auto& control = targetEntity->Require<HeroStateMachines::HeroStateMachineComponent>();
    return std::string(control.HeroStateMachine().GetCurrentStateName());
  }

  // Combos are numbered from 1: with a ComboCount of 3 the work is done on 1, 2 and 3, and with 0
  // on none. Neither a combo nor its window is checked for null, so each number up to the count
  // must have both.
  template <class Work>
  void ForEachComboWindow(const Work& work) const {
    const Skills::EquippedSkills& equipped =
        targetEntity->Require<Skills::EquippedSkillsComponent>().EquippedSkills();
    for (int order = 1; order <= equipped.ComboCount(); ++order) {
      work(*equipped.GetCombo(order).AttackStateWindow());
    }
  }

  // Goes through the combo windows even when the attach shifted none of them. No amount is passed
  // along, as the windows and the skill go back to values of their own.
  void GiveBack() const {
    ForEachComboWindow([](AttackStateWindow& window) { window.ReturnToOriginalValue(); });
    if (skill) skill->ReturnChannelingToOriginalValue();
  }

  // Kept by reference: the record must outlive the modifiers made from it.
  const AdvancedFrameModifierConfig& config;
  const Engine::Ref<Skills::Skill> skill;  // whose hit it was
  std::string stateAtAttachMoment;
};

}  // namespace

void AdvancedFrameModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("valueInFrame", valueInFrame);
  members("channelingValueInFrame", channelingValueInFrame);
  members("applyForFirstHitOnly", applyForFirstHitOnly);
}

std::shared_ptr<Modifier> AdvancedFrameModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // It is the caster who gets faster, whomever he has hit.
  const ModifierSource onCaster{
      .caster = origin.source.caster, .target = origin.source.caster, .skill = origin.source.skill};
  // The info and the services are passed on as they came; only the source is changed.
  return std::make_shared<AdvancedFrameModifier>(*this,
                                                 ModifierOrigin{origin.info, onCaster, origin.services});
}

}  // namespace Modifiers
