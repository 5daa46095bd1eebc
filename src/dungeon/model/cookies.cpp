/*
 * Reads rule parameters by index from stored texts, where Int and Float both go through Text and
 * so share its check for a missing index.
 */
#include "dungeon/model/cookies.h"

#include <charconv>

#include "engine/core/exception.h"
#include "foundation/text/string_extension.h"

namespace DungeonLogic {

const std::string& Cookies::Text(std::size_t index) const {
  if (index >= texts.size()) throw Engine::ArgumentException(fmt::format("Cookie {} is missing", index));
  return texts[index];
}

int Cookies::Int(std::size_t index) const { return StringExtension::ToInt(Text(index)); }

float Cookies::Float(std::size_t index) const {
  const std::string& text = Text(index);
  const char* const end = text.data() + text.size();
  float number = 0;
  const auto [stop, error] = std::from_chars(text.data(), end, number);
  // The whole text must be a number: "1.5s" parses as 1.5 but stops before the "s" and throws, as
  // does an empty text.
  if (error != std::errc() || stop != end) {
    throw Engine::FormatException(fmt::format("Cookie {} is no number: '{}'", index, text));
  }
  return number;
}

}  // namespace DungeonLogic
