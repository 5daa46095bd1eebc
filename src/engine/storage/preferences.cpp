/*
 * Holds named numbers and texts in memory and keeps them in a JSON file in the data folder. The
 * file is read when the values are first used; Store marks them as changed, and Save writes all of
 * them at once if that mark is set.
 */
#include "engine/storage/preferences.h"

#include "engine/core/guarded.h"
#include "engine/json/json.h"
#include "engine/storage/data_folder.h"
#include "engine/storage/files.h"

namespace Engine {

template <>
struct Mapping<std::variant<int, std::string>> {
  using Value = std::variant<int, std::string>;

  static void Read(const JsonValue& json, Value& value) {
    // The JSON kind alone decides: "5" in quotes is a text, 5 a number.
    if (json.Kind() == JsonKind::Text) {
      value = json.Text();
    } else {
      value = json.Number<int>();
    }
  }
  static void Write(JsonWriter& writer, const Value& value) {
    std::visit([&](const auto& content) { WriteValue(writer, content); }, value);
  }
};

namespace {

std::filesystem::path File() { return DataFolder::Current().path / "preferences.json"; }

}  // namespace

bool Preferences::Has(const std::string& name) { return Find(name) != nullptr; }

int Preferences::Get(const std::string& name, int fallback) {
  // For a null pointer get_if gives null, as it does for the other kind, so a missing name ends in
  // the fallback too.
  const int* const value = std::get_if<int>(Find(name));
  return value == nullptr ? fallback : *value;
}

std::string Preferences::Get(const std::string& name, const std::string& fallback) {
  const std::string* const value = std::get_if<std::string>(Find(name));
  return value == nullptr ? fallback : *value;
}

const Preferences::Value* Preferences::Find(const std::string& name) {
  const auto found = All().find(name);
  return found == All().end() ? nullptr : &found->second;
}

void Preferences::Store(const std::string& name, const Value& value) {
  // Goes through All, so that the file is read before the first change and a save keeps its other
  // values.
  All()[name] = value;
  changed = true;
}

void Preferences::Save() {
  if (!changed) return;
  Guarded(nullptr, [&] {
    ReplaceFile(File(), WriteJson(All(), JsonFormat::Save));
    changed = false;
  });
}

Preferences::Values& Preferences::All() {
  if (!values) values = Read();
  return *values;
}

Preferences::Values Preferences::Read() {
  const std::filesystem::path file = File();
  try {
    // A missing file is no failure: the values begin empty and nothing is reported.
    if (std::filesystem::exists(file)) return ReadJson<Values>(ReadFile(file));
  } catch (...) {
    Console::Current().Error(fmt::format("The preferences begin anew, since '{}' is broken: {}",
                                         file.string(), Describe(std::current_exception()).message));
    Guarded(nullptr, [&] { SetAside(file); });
  }
  return {};
}

}  // namespace Engine
