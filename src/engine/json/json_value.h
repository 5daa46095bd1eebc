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

// What is done with a member that nobody knows. Written by hand, it is probably misspelt.
enum class UnknownMembers : std::uint8_t { Skip, Reject };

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

  // Each throws a JsonException with the place: Reject says what was expected here instead.
  [[noreturn]] void Reject(std::string_view expected) const;
  [[noreturn]] void Fail(std::string_view reason, std::exception_ptr cause = nullptr) const;
  // Does what the value asks for. Whatever fails there fails with the place.
  template <class Work>
  void Guard(const Work& work) const;

  bool RejectsUnknownMembers() const { return unknownMembers == UnknownMembers::Reject; }
  void AllowOnly(const std::vector<std::string_view>& knownMembers) const;

 private:
  friend class JsonParser;

  JsonKind kind = JsonKind::Null;
  UnknownMembers unknownMembers = UnknownMembers::Skip;
  JsonPlace place;
  std::string name;
  std::string text;  // of a text, its characters; of a number or truth value, how it was written
  std::vector<JsonValue> children;
};

// Strict but for comments and texts in single quotes, which are accepted.
JsonValue ParseJson(std::string_view text, UnknownMembers unknownMembers = UnknownMembers::Skip);

template <class Work>
void JsonValue::Guard(const Work& work) const {
  try {
    work();
  } catch (const JsonException&) {
    throw;
  } catch (...) {
    const std::exception_ptr cause = std::current_exception();
    Fail(Describe(cause).message, cause);
  }
}

}  // namespace Engine
