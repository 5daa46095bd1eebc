#pragma once

#include <functional>
#include <string>

#include "foundation/identifiers/skill_category.h"

// One skill of a character group at one level. It is its text: ids with equal numbers but different texts
// differ.
class SkillId {
 public:
  SkillId(int group, SkillCategory skillCategory, int minor, int skillLevel);
  // Of the form "1_NormalAttack1_1". The text is kept as it is.
  explicit SkillId(std::string text);

  int GroupId() const { return groupId; }  // 1 is the hero's
  SkillCategory Category() const { return category; }
  int MinorId() const { return minorId; }
  int Level() const { return level; }
  const std::string& StringValue() const { return stringValue; }

  bool operator==(const SkillId& other) const { return stringValue == other.stringValue; }

 private:
  int groupId;
  SkillCategory category;
  int minorId;
  int level;
  std::string stringValue;
};

template <>
struct std::hash<SkillId> {
  std::size_t operator()(const SkillId& id) const { return std::hash<std::string>()(id.StringValue()); }
};
