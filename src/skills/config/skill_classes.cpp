/*
 * Keeps one table of skill classes for the whole program, which Add fills and Find searches.
 */
#include "skills/config/skill_classes.h"

#include <map>

namespace Skills::SkillClasses {

namespace {

// Created at the first call, so Add works however early it runs. The std::less<> lets Find search
// by string_view without building a string.
std::map<std::string, SkillClass, std::less<>>& Table() {
  static std::map<std::string, SkillClass, std::less<>> table;
  return table;
}

}  // namespace

// A second Add under the same name replaces the first entry.
void Add(std::string_view fullName, const SkillClass& skillClass) {
  Table().insert_or_assign(std::string(fullName), skillClass);
}

const SkillClass* Find(std::string_view fullName) {
  const auto found = Table().find(fullName);
  return found == Table().end() ? nullptr : &found->second;
}

}  // namespace Skills::SkillClasses
