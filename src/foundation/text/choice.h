#pragma once

#include <string>

#include "engine/json/member_type.h"
#include "foundation/text/enum_names.h"

// A text that should name a member of an enumeration. Any other can be read too, and fails when ParseEnum is
// asked what it means. Only where mistakes are searched for (UnknownMembers::Reject) is it rejected at once.
template <class E>
struct Choice : std::string {
  Choice() = default;
  Choice(E value) : std::string(EnumName(value)) {}
  Choice(std::string name) : std::string(std::move(name)) {}
  Choice(const char* name) : std::string(name) {}
};

template <class E>
struct Engine::Mapping<Choice<E>> : Engine::Mapping<std::string> {
  static void Read(const JsonValue& value, Choice<E>& member) {
    Mapping<std::string>::Read(value, member);
    if (!value.RejectsUnknownMembers()) return;
    std::vector<std::string_view> names;
    for (const auto& [known, name] : ENUM_NAMES<E>) names.push_back(name);
    if (std::find(names.begin(), names.end(), member) == names.end())
      value.Reject(fmt::format("one of: {}", fmt::join(names, ", ")));
  }
};
