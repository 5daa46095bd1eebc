#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/exception.h"

namespace Engine {

// Values may lie this many levels below the top one. The wrappers of type hints don't count.
inline constexpr int MAX_JSON_DEPTH = 100;

// A malformed text, or a value other than its reader expects. The message has the place.
class JsonException : public Exception {
  using Exception::Exception;
};

enum class JsonKind : std::uint8_t { Null, Bool, Integer, Real, Text, Array, Object };

// From 1; columns count bytes.
struct JsonPlace {
  int line = 1;
  int column = 1;
};

// One value of a parsed text with all that it holds, in the order of the text.
class JsonValue {
 public:
  JsonKind Kind() const { return kind; }
  bool IsNull() const { return kind == JsonKind::Null; }
  JsonPlace Place() const { return place; }
  // What the object around it calls it. Empty for other values.
  const std::string& Name() const { return name; }

  // Each rejects a value of another kind.
  bool Bool() const;
  const std::string& Text() const;
  const std::vector<JsonValue>& Items() const;
  const std::vector<JsonValue>& Members() const;

  // For float, double and the integers of fixed width. Rejects what T can't hold, and reals for an integer.
  template <class T>
  T Number() const;

  // The member of an object, or null. Of two with one name the later counts.
  const JsonValue* Find(std::string_view memberName) const;

  // Throws a JsonException that says what was expected here instead.
  [[noreturn]] void Reject(std::string_view expected) const;

 private:
  friend class JsonParser;

  JsonKind kind = JsonKind::Null;
  JsonPlace place;
  std::string name;
  std::string text;  // of a text, its characters; of a number or truth value, how it was written
  std::vector<JsonValue> children;
};

// Strict but for comments and texts in single quotes, which are accepted.
JsonValue ParseJson(std::string_view text);

}  // namespace Engine
