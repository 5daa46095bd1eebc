#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <typeinfo>

namespace Engine {

// All forms are plain ASCII and the same whatever the device's locale.
struct JsonFormat {
  bool typeHints = false;  // names the type of a record where it isn't the declared one
  int indent = 0;          // 0 writes one line without blanks
  // A float is written as the double that it equals, not in the shortest text that reads back to it.
  bool wideFloats = false;

  static const JsonFormat Data;  // configurations, and copies of their records
  static const JsonFormat Save;  // the player's profile and preferences
};

inline constexpr JsonFormat JsonFormat::Data{.typeHints = true};
inline constexpr JsonFormat JsonFormat::Save{.wideFloats = true};

// Writes one text piece by piece. The caller sees to it that the pieces make a value.
class JsonWriter {
 public:
  explicit JsonWriter(const JsonFormat& textFormat) : format(textFormat) {}

  void Null();
  void Bool(bool value);
  void Text(std::string_view value);
  // For float, double and the integers of fixed width. Fails for NaN and infinity.
  template <class T>
  void Number(T value);

  // Item and Member come before the value that they announce.
  void BeginArray();
  void Item();
  void EndArray();
  void BeginObject();
  void Member(std::string_view name);
  void EndObject();

  // Writes again what has been written since the text had that length, up to an end. A value may be repeated
  // where it would lie as deep.
  void Repeat(std::size_t begin, std::size_t end) { text.append(text, begin, end - begin); }
  std::size_t Length() const { return text.size(); }

  // The wrapper that names the type of the value within.
  void BeginHint(std::string_view typeName);
  void EndHint();
  // Never for the top value.
  bool WantsHint() const { return format.typeHints && depth > 1; }

  // Around every value, to bound how deep they lie in one another.
  void Enter(const std::type_info& type);
  void Leave() { --depth; }

  const std::string& Result() const { return text; }

 private:
  void Separate();
  void End(char close);
  void BreakLine();

  JsonFormat format;
  std::string text;
  int depth = 0;
  int open = 0;  // arrays and objects
};

}  // namespace Engine
