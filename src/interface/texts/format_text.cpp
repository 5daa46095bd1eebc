/*
 * Fills numbered places in one pass, so that a {0} inside a value stays as it is.
 */
#include "interface/texts/format_text.h"

std::string FormatText(std::string_view text, std::initializer_list<std::string> values) {
  std::string result;
  for (std::size_t i = 0; i < text.size(); ++i) {
    // A place has one digit: with two values, {1} is replaced, while {2} and {10} are copied.
    const bool isPlace = i + 2 < text.size() && text[i] == '{' && text[i + 2] == '}';
    const int number = isPlace ? text[i + 1] - '0' : -1;
    if (number >= 0 && static_cast<std::size_t>(number) < values.size()) {
      result += values.begin()[number];
      i += 2;
    } else {
      result += text[i];
    }
  }
  return result;
}
