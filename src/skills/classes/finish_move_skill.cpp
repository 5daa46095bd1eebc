#include "skills/classes/finish_move_skill.h"

#include "engine/json/member_list.h"

namespace Skills {

void FinishMoveSkill::Info::Members(Engine::MemberList& members) {
  members("distance", distance);
  members("hideUIAt", hideUIAt);
}

}  // namespace Skills
