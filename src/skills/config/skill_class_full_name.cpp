/*
 * Turns the short class name of a skill into its full one. Names in a fixed list go straight under
 * the common namespace; for others the group is taken from the first two parts of the name itself.
 */
#include "skills/config/skill_class_full_name.h"

#include "engine/core/exception.h"
#include "foundation/text/string_extension.h"

namespace Skills {
namespace {

// Compared as whole names, with case. A shared class left out of this list is treated as a group's
// class.
constexpr std::string_view SHARED_CLASSES[] = {
    SkillClassFullName::DEFAULT_SKILL,       SkillClassFullName::MOVE_SKILL,
    SkillClassFullName::JUMP_SKILL,          SkillClassFullName::DIE_SKILL,
    SkillClassFullName::EXPLOSIVE_DIE_SKILL, SkillClassFullName::RESURRECTION_SKILL,
    SkillClassFullName::POWER_UP_RUNE_SKILL, SkillClassFullName::BLOOD_PARTICLE_SKILL,
};

}  // namespace

std::string SkillClassFullName::ObtainFrom(std::string_view skillClassName) {
  if (std::find(std::begin(SHARED_CLASSES), std::end(SHARED_CLASSES), skillClassName) !=
      std::end(SHARED_CLASSES)) {
    return fmt::format("{}.{}", NAME_SPACE, skillClassName);
  }
  // "Character5007Skill2" begins with the parts "Character" and "5007", which joined again make
  // the group "Character5007".
  const std::vector<std::string> parts = StringExtension::SplitOnDigitOrLetter(skillClassName);
  if (parts.size() < 2) {
    throw Engine::ArgumentException(fmt::format("Skill class '{}' names no group", skillClassName));
  }
  return fmt::format("{}.{}{}.{}", NAME_SPACE, parts[0], parts[1], skillClassName);
}

}  // namespace Skills
