#include "skills/casting/skill_class_names.h"

#include "skills/casting/default_skill.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"

namespace Skills {

void NameSkillClasses() {
  SkillClasses::Add<DefaultSkill>(SkillClassFullName::ObtainFrom(SkillClassFullName::DEFAULT_SKILL));
}

}  // namespace Skills
