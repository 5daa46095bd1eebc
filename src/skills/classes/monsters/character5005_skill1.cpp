/*
 * Takes the stretch of the cast in which the caster may move from two frame numbers in the skill
 * file.
 */
#include "skills/classes/monsters/character5005_skill1.h"

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void Character5005Skill1::Info::Members(Engine::MemberList& members) {
  members("fromFrame", fromFrame);
  members("toFrame", toFrame);
}

Character5005Skill1::Character5005Skill1(const SkillDependencies& given) : DefaultSkill(given) {
  const auto& info = given.skillConfig->Extras<Info>();
  // Converted once, for comparison with Elapsed(): frames 15 and 45 become 0.5 and 1.5 seconds.
  from = FrameAndSecondsConverter::_30Fps.FramesToSeconds(info.fromFrame);
  to = FrameAndSecondsConverter::_30Fps.FramesToSeconds(info.toFrame);
}

}  // namespace Skills
