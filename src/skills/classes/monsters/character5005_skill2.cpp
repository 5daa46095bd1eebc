/*
 * Triggers the file's manual healing event a set number of times for the characters around the
 * caster. AddEventFrame picks that event out as the frames are added. The first heal waits for its
 * frame, later ones for the time summed up by the updates, and each heal searches the surroundings
 * anew. Without a healing event nothing is triggered.
 */
#include "skills/classes/monsters/character5005_skill2.h"

#include "engine/json/member_list.h"
#include "entity_world/templates/template_args.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/actions/modifier_action.h"
#include "skills/config/record_as.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character5005Skill2::Info::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("count", count);
  members("interval", interval);
  members("radius", radius);
  members("filters", filters);
}

Environment::Filters Character5005Skill2::Info::ShowFilter() const {
  Environment::Filters parsed;
  for (const std::string& filter : filters) parsed.push_back(ParseEnum<FindingFilter>(filter));
  return parsed;
}

Character5005Skill2::Character5005Skill2(const SkillDependencies& given)
    : DefaultSkill(given), info(given.skillConfig->Extras<Info>()), firstHeal(info.activeFrame) {}

void Character5005Skill2::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  if (!IsManual(*eventFrame, ActionType::AddModifierToTarget)) return;
  const auto& modifier = RecordAs<AddModifierToTargetAction>(eventFrame->action)->modifierConfig;
  // When several events match, the one added last is kept.
  if (modifier->ShowModifierType() == ModifierConfigs::ModifierType::Healing) healEvent = eventFrame;
}

void Character5005Skill2::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  OnUpdate(0);  // the first heal may be due at once
}

void Character5005Skill2::OnUpdate(float dt) {
  if (healEvent == nullptr || count >= info.count) return;
  if (firstHeal.Comes(Elapsed())) return PerformHealing();
  // Time counts towards the interval only after the first heal.
  if (count == 0) return;
  intervalElapsed += dt;
  if (intervalElapsed < info.interval) return;
  // Subtracting keeps the overshoot: with an interval of 1, an elapsed 1.25 leaves 0.25 for the
  // next heal. One update performs at most one heal, however long it was.
  intervalElapsed -= info.interval;
  PerformHealing();
}

void Character5005Skill2::PerformHealing() {
  ++count;
  const std::vector<Character*> found =
      dependencies.environment.FindNearbyCharacters(Caster(), {0, 0, 0}, info.radius, info.ShowFilter());
  const auto args = std::make_shared<TemplateArgs>();
  // The entry takes whoever the search found; the filters, not the entry's name, decide which side
  // they are on.
  args->SetEntry(TemplateArgsName::Enemies, {found.begin(), found.end()});
  Trigger(healEvent, args);
}

}  // namespace Skills
