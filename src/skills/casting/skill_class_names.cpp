/*
 * Registers the skill classes under the names by which they can be looked up. NameSkillClasses
 * runs two lists, one of shared classes named by constants and one of classes named by literals
 * for particular characters. Each entry goes through Name, which expands the short name to a full
 * one and adds the class to SkillClasses under it.
 */
#include "skills/casting/skill_class_names.h"

#include "skills/casting/default_skill.h"
#include "skills/classes/blood_particle_skill.h"
#include "skills/classes/bosses/character40011_skill2.h"
#include "skills/classes/bosses/character40011_skill3.h"
#include "skills/classes/bosses/character50000_skill1.h"
#include "skills/classes/bosses/character50000_skill4.h"
#include "skills/classes/bosses/character50000_skill7.h"
#include "skills/classes/bosses/character50000_skill_guard_break1_0.h"
#include "skills/classes/bosses/character50020_skill1.h"
#include "skills/classes/bosses/character50020_skill2.h"
#include "skills/classes/bosses/first_blood_skill.h"
#include "skills/classes/character1_skill_finish_move50000.h"
#include "skills/classes/death_skills.h"
#include "skills/classes/emitter_skill.h"
#include "skills/classes/finish_move_skill.h"
#include "skills/classes/monsters/character1102_skill2.h"
#include "skills/classes/monsters/character5003_passive_skill1.h"
#include "skills/classes/monsters/character5005_skill1.h"
#include "skills/classes/monsters/character5005_skill2.h"
#include "skills/classes/monsters/character5006_skill1.h"
#include "skills/classes/monsters/character5006_skill2.h"
#include "skills/classes/monsters/character5007_skill2.h"
#include "skills/classes/monsters/suicide_skill.h"
#include "skills/classes/movement_skills.h"
#include "skills/classes/parasites/character5004_skill1.h"
#include "skills/classes/parasites/character5004_skill2.h"
#include "skills/classes/parasites/character5004_skill_spawn.h"
#include "skills/classes/power_up_rune_skill.h"
#include "skills/classes/resurrection_skill.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"

namespace Skills {

namespace {

// S appears in no parameter and can't be deduced, so each call has to spell the class out. The
// registered key is what ObtainFrom returns, not the short name, and a lookup has to use that same
// full form.
template <class S>
void Name(std::string_view shortName) {
  SkillClasses::Add<S>(SkillClassFullName::ObtainFrom(shortName));
}

// The names in capitals come from SkillClassFullName. The using directive ends with this function,
// so the second list doesn't see them unqualified.
void NameSharedClasses() {
  using namespace SkillClassFullName;
  Name<DefaultSkill>(DEFAULT_SKILL);
  Name<MoveSkill>(MOVE_SKILL);
  Name<JumpSkill>(JUMP_SKILL);
  Name<DieSkill>(DIE_SKILL);
  Name<ExplosiveDieSkill>(EXPLOSIVE_DIE_SKILL);
  Name<ResurrectionSkill>(RESURRECTION_SKILL);
  Name<PowerUpRuneSkill>(POWER_UP_RUNE_SKILL);
  Name<BloodParticleSkill>(BLOOD_PARTICLE_SKILL);
}

// Those of one group of characters each.
void NameGroupsClasses() {
  // The registered name and the C++ class needn't match: this finish move is served by the general
  // FinishMoveSkill, while the next one has a class of its own. Renaming a class here is harmless
  // to data that uses the string, but changing the string is not.
  Name<FinishMoveSkill>("Character1SkillFinishMove40012");
  Name<Character1SkillFinishMove50000>("Character1SkillFinishMove50000");
  Name<Character1102Skill2>("Character1102Skill2");
  // Another general class under a character's name, as are EmitterSkill and FirstBloodSkill
  // further down.
  Name<SuicideSkill>("Character4007Skill1");
  Name<Character5003PassiveSkill1>("Character5003PassiveSkill1");
  Name<Character5004Skill1>("Character5004Skill1");
  Name<Character5004Skill2>("Character5004Skill2");
  Name<Character5004SkillSpawn>("Character5004SkillSpawn");
  Name<Character5005Skill1>("Character5005Skill1");
  Name<Character5005Skill2>("Character5005Skill2");
  Name<Character5006Skill1>("Character5006Skill1");
  Name<Character5006Skill2>("Character5006Skill2");
  Name<Character5007Skill2>("Character5007Skill2");
  Name<Character40011Skill2>("Character40011Skill2");
  Name<Character40011Skill3>("Character40011Skill3");
  Name<EmitterSkill>("Character40012Skill2");
  Name<FirstBloodSkill>("Character40012PassiveSkill1");
  Name<Character50000Skill1>("Character50000Skill1");
  Name<Character50000Skill4>("Character50000Skill4");
  Name<Character50000Skill7>("Character50000Skill7");
  // The compiler checks the class but not the text beside it, so a misspelt string still builds
  // and registers the class under the wrong name.
  Name<Character50000SkillGuardBreak1_0>("Character50000SkillGuardBreak1_0");
  Name<Character50020Skill1>("Character50020Skill1");
  Name<Character50020Skill2>("Character50020Skill2");
}

}  // namespace

// Has to run before the first lookup of a class by name.
void NameSkillClasses() {
  NameSharedClasses();
  NameGroupsClasses();
}

}  // namespace Skills
