/*
 * Holds what the states share: casting and interrupting skills, asking whether channeling is over,
 * and turning the fighter. The constructor copies the references out of Fighter and also keeps one
 * to the Fighter itself. Machine() reads the state machine pointer through it at each call, so
 * that pointer can be set later.
 */
#include "character_control/states/fighter_state.h"

#include <fmt/format.h>

#include "skills/config/skill_frame_config.h"

namespace HeroStateMachines {

FighterState::FighterState(std::string_view stateName, const Fighter& owner)
    : userInput(owner.userInput),
      animation(owner.animation),
      movement(owner.movement),
      hero(owner.hero),
      character(owner.character),
      name(stateName),
      fighter(owner) {}

Engine::Ref<Skills::Skill> FighterState::Cast(const SkillId& skillId) {
  return character.CastSkill(skillId, SkillCastingSource::FromUserInput()).get();
}

void FighterState::InterruptIfOngoing(const SkillId& skillId) {
  // The look-up makes a call for a skill that has already ended do nothing, so callers needn't ask
  // first.
  if (character.FindOngoingSkill(skillId) != nullptr) character.InterruptSkill(skillId);
}

bool FighterState::IsChannelingFinish(const Engine::Ref<Skills::Skill>& skill) {
  // A null skill counts as finished, so a state whose cast gave nothing doesn't wait for ever.
  return !skill || skill->IsChannelingFinish();
}

const Skills::BaseEvent& FighterState::FirstEvent(const Skills::EquippedSkill& skill,
                                                  Skills::ActionType type) {
  const auto& phases = skill.SkillConfig()->eventCollection;
  if (!phases.empty()) {
    const auto events = phases.front().FindEvents(type);
    if (!events.empty()) return *events.front();
  }
  throw Engine::NotSupportedException(
      fmt::format("Skill {} has no event of the kind {}", skill.SkillId().StringValue(), EnumText(type)));
}

void FighterState::FaceRunDirection() {
  if (userInput.IsInputRunInOppositeDirection()) hero.FaceOppositeDirection();
}

}  // namespace HeroStateMachines
