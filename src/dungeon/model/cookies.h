#pragma once

#include <fmt/format.h>

#include <initializer_list>
#include <string>
#include <vector>

namespace DungeonLogic {

// The parameters of a rule as texts, in the order that its class expects. Reading fails for one that is
// missing or isn't of that kind.
class Cookies {
 public:
  Cookies() = default;
  Cookies(std::initializer_list<std::string> cookieTexts) : texts(cookieTexts) {}

  template <class... Values>
  static Cookies Of(const Values&... values) {
    return {fmt::format("{}", values)...};
  }

  const std::string& Text(std::size_t index) const;
  int Int(std::size_t index) const;
  float Float(std::size_t index) const;

  bool operator==(const Cookies&) const = default;

 private:
  std::vector<std::string> texts;
};

}  // namespace DungeonLogic
