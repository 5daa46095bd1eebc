/*
 * Makes skill ids from their parts or reads the parts back out of a text, which must have two
 * underscores and, between them, a category name and a number.
 */
#include "foundation/identifiers/skill_id.h"

#include "foundation/text/string_extension.h"

SkillId::SkillId(int group, SkillCategory skillCategory, int minor, int skillLevel)
    : groupId(group),
      category(skillCategory),
      minorId(minor),
      level(skillLevel),
      stringValue(fmt::format("{}_{}{}_{}", group, EnumName(skillCategory), minor, skillLevel)) {}

SkillId::SkillId(std::string text) : stringValue(std::move(text)) {
  const auto failure = [&] {
    return Engine::Exception(fmt::format("Invalid skill config id: '{}'", stringValue));
  };
  if (std::count(stringValue.begin(), stringValue.end(), '_') != 2) throw failure();
  const std::string_view all = stringValue;
  const std::size_t first = all.find('_');
  const std::size_t last = all.rfind('_');
  // In "1_NormalAttack1_1" the underscores are at 1 and 15, so this takes the 13 characters
  // "NormalAttack1" and parts them into "NormalAttack" and "1".
  const auto skill = StringExtension::SplitOnDigitOrLetter(all.substr(first + 1, last - first - 1));
  if (skill.size() != 2) throw failure();

  groupId = StringExtension::ToInt(all.substr(0, first));
  category = ParseEnum<SkillCategory>(skill[0]);
  minorId = StringExtension::ToInt(skill[1]);
  level = StringExtension::ToInt(all.substr(last + 1));
}
