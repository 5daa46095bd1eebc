#include "skills/classes/finish_move_skill.h"

#include "engine/json/member_list.h"
#include "engine/scene/scene_object.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"

namespace Skills {

void FinishMoveSkill::Info::Members(Engine::MemberList& members) {
  members("distance", distance);
  members("hideUIAt", hideUIAt);
}

FinishMoveSkill::FinishMoveSkill(const SkillDependencies& given)
    : DefaultSkill(given), hidingOfInterface(given.skillConfig->extras.Read<Info>().hideUIAt) {}

void FinishMoveSkill::OnPreFinish(Character& character) {
  DefaultSkill::OnPreFinish(character);
  dependencies.environment.GetUICamera().SetActive(true);  // the boss may not have been the last enemy
}

void FinishMoveSkill::OnUpdate(float) {
  if (hidingOfInterface.Comes(Elapsed())) dependencies.environment.GetUICamera().SetActive(false);
}

}  // namespace Skills
