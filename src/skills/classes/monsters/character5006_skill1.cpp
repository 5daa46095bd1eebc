/*
 * Queues the launches planned from the volley settings while the skill is constructed, so their
 * times and angles are settled before it runs.
 */
#include "skills/classes/monsters/character5006_skill1.h"

#include "engine/json/member_list.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

void Character5006Skill1::Info::Members(Engine::MemberList& members) { members("emitter", emitter); }

Character5006Skill1::Character5006Skill1(const SkillDependencies& given) : DefaultSkill(given) {
  const SkillFrameConfig& file = *given.skillConfig;
  for (const Event& launch : file.Extras<Info>().emitter.Plan(file)) AddPendingEventFrame(launch);
}

}  // namespace Skills
