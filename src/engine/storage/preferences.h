#pragma once

#include <map>
#include <optional>
#include <string>
#include <variant>

#include "engine/core/application_part.h"

namespace Engine {

// Small values that the device keeps between runs, apart from the save file: a number or a text by name.
class Preferences : public ApplicationPart<Preferences> {
 public:
  bool Has(const std::string& name);

  // The fallback also stands in for a value of the other kind.
  int Get(const std::string& name, int fallback);
  std::string Get(const std::string& name, const std::string& fallback);

  void Set(const std::string& name, int value) { Store(name, value); }
  void Set(const std::string& name, const std::string& value) { Store(name, value); }

  // The application saves when it pauses and when it ends. A failure is reported, and the next call tries
  // again.
  void Save();

 private:
  using Value = std::variant<int, std::string>;
  using Values = std::map<std::string, Value>;

  Values& All();
  static Values Read();
  const Value* Find(const std::string& name);
  void Store(const std::string& name, const Value& value);

  std::optional<Values> values;  // none until the first use, when a broken file can be reported
  bool changed = false;
};

}  // namespace Engine
