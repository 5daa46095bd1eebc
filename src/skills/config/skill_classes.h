#pragma once

#include <any>
#include <concepts>
#include <memory>
#include <string>
#include <string_view>

#include "engine/resources/embedded_json.h"

namespace Skills {

class Skill;
struct SkillDependencies;

// What a skill's data can name as its class: how to make one, and how to read its extras. A class without an
// Info record has none.
struct SkillClass {
  std::shared_ptr<Skill> (*make)(const SkillDependencies& dependencies);
  std::any (*parseExtras)(const Engine::EmbeddedJson& extras);  // a std::shared_ptr<const Info>; null without
};

// The skill classes by their full names, filled by plain calls when the game starts.
namespace SkillClasses {

void Add(std::string_view fullName, const SkillClass& skillClass);
const SkillClass* Find(std::string_view fullName);  // none for an unknown name

template <class S>
void Add(std::string_view fullName) {
  SkillClass skillClass{[](const SkillDependencies& dependencies) -> std::shared_ptr<Skill> {
                          return std::make_shared<S>(dependencies);
                        },
                        nullptr};
  if constexpr (requires { typename S::Info; }) {
    skillClass.parseExtras = [](const Engine::EmbeddedJson& extras) -> std::any {
      return std::make_shared<const typename S::Info>(extras.Read<typename S::Info>());
    };
  }
  Add(fullName, skillClass);
}

}  // namespace SkillClasses

}  // namespace Skills
