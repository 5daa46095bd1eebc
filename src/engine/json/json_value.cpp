/*
 * Gives out what a parsed JsonValue holds, after checking that its kind fits the question. Numbers
 * stay as they were written until Number converts them to the type asked for. A mismatch goes
 * through Reject, which words what was expected and found, to Fail, which adds the place and
 * throws.
 */
#include "engine/json/json_value.h"

#include <array>
#include <charconv>
#include <cmath>
#include <limits>
#include <system_error>

namespace Engine {
namespace {

// Indexed by the number of the kind, so the order must be that of JsonKind.
constexpr std::array<std::string_view, 7> KIND_NAMES{"null",   "a truth value", "an integer", "a real number",
                                                     "a text", "an array",      "an object"};

// Succeeds only if the whole text was used: as an integer "1.5" would stop at the point.
template <class T>
bool Convert(std::string_view text, T& number) {
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error == std::errc()) return end == text.data() + text.size();
  if constexpr (std::is_same_v<T, float>) {
    // Too near to 0 for a float is 0; too far from it is an error.
    double wide = 0;
    // Both 1e-60 and 1e60 fit a double but no float: the first becomes 0, the second is above 1
    // and refused.
    if (!Convert(text, wide) || std::abs(wide) > 1) return false;
    number = static_cast<float>(wide);
    return true;
  }
  return false;
}

}  // namespace

void JsonValue::Reject(std::string_view expected) const {
  std::string found(KIND_NAMES[static_cast<std::size_t>(kind)]);
  // Long numbers and texts are cut, so that they don't swamp the message.
  if (kind == JsonKind::Integer || kind == JsonKind::Real) found += fmt::format(" {:.20}", text);
  if (kind == JsonKind::Text) found += fmt::format(" '{:.40}'", text);
  Fail(fmt::format("expected {}, found {}", expected, found));
}

void JsonValue::Fail(std::string_view reason, std::exception_ptr cause) const {
  const std::string subject = name.empty() ? "" : fmt::format("\"{}\": ", name);
  throw JsonException(fmt::format("Line {}, column {}: {}{}", place.line, place.column, subject, reason),
                      std::move(cause));
}

void JsonValue::AllowOnly(const std::vector<std::string_view>& knownMembers) const {
  for (const JsonValue& member : Members()) {
    if (std::find(knownMembers.begin(), knownMembers.end(), member.name) != knownMembers.end()) continue;
    // Fails on the member, not on the object, so that the message has the member's own name and
    // place.
    member.Fail(fmt::format("unknown here, where there can be: {}", fmt::join(knownMembers, ", ")));
  }
}

bool JsonValue::Bool() const {
  if (kind != JsonKind::Bool) Reject("a truth value");
  return text == "true";
}

const std::string& JsonValue::Text() const {
  if (kind != JsonKind::Text) Reject("a text");
  return text;
}

const std::vector<JsonValue>& JsonValue::Items() const {
  if (kind != JsonKind::Array) Reject("an array");
  return children;
}

const std::vector<JsonValue>& JsonValue::Members() const {
  if (kind != JsonKind::Object) Reject("an object");
  return children;
}

// A floating-point type takes integers too, 3 as 3.0, but an integer type takes no real number,
// not even 2.0.
template <class T>
T JsonValue::Number() const {
  constexpr bool TAKES_REALS = std::is_floating_point_v<T>;
  T number = 0;
  if (kind != JsonKind::Integer && !(TAKES_REALS && kind == JsonKind::Real)) {
    Reject(TAKES_REALS ? "a number" : "an integer");
  }
  if (!Convert(text, number)) {
    Reject(TAKES_REALS ? "a number in range"
                       : fmt::format("an integer from {} to {}", std::numeric_limits<T>::min(),
                                     std::numeric_limits<T>::max()));
  }
  return number;
}

// The template's body is only in this file, so a type that other files ask for must be listed
// here, or linking fails.
template std::int8_t JsonValue::Number() const;
template std::int16_t JsonValue::Number() const;
template std::int32_t JsonValue::Number() const;
template std::int64_t JsonValue::Number() const;
template std::uint8_t JsonValue::Number() const;
template std::uint16_t JsonValue::Number() const;
template std::uint32_t JsonValue::Number() const;
template std::uint64_t JsonValue::Number() const;
template float JsonValue::Number() const;
template double JsonValue::Number() const;

// Searches from the back, so of several members with the same name the last one counts: {"a": 1,
// "a": 2} gives 2. The result points into this value's children and lasts no longer than they do.
const JsonValue* JsonValue::Find(std::string_view memberName) const {
  const std::vector<JsonValue>& members = Members();
  const auto found = std::find_if(members.rbegin(), members.rend(),
                                  [&](const JsonValue& member) { return member.name == memberName; });
  return found == members.rend() ? nullptr : &*found;
}

}  // namespace Engine
