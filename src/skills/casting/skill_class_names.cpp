#include "skills/casting/skill_class_names.h"

#include "skills/casting/default_skill.h"
#include "skills/classes/movement_skills.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"

namespace Skills {

void NameSkillClasses() {
  using namespace SkillClassFullName;
  SkillClasses::Add<DefaultSkill>(ObtainFrom(DEFAULT_SKILL));
  SkillClasses::Add<MoveSkill>(ObtainFrom(MOVE_SKILL));
  SkillClasses::Add<JumpSkill>(ObtainFrom(JUMP_SKILL));
}

}  // namespace Skills
