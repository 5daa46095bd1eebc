/*
 * Reads and writes UTF-8 one character at a time. TakeCharacter moves the caller's view forward
 * even over broken bytes, so a loop over it, like the one in Utf16Length, comes to an end.
 */
#include "engine/core/utf8.h"

#include <array>

namespace Engine {

std::optional<char32_t> TakeCharacter(std::string_view& text) {
  const auto first = static_cast<unsigned char>(text.front());
  const std::size_t length = first < 0x80 ? 1 : first < 0xC0 ? 0 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
  const std::string_view rest = text.substr(1);
  // One byte goes before anything is checked, so that each failure below leaves the text just
  // behind it.
  text = rest;
  if (length == 1) return first;
  if (length == 0 || first > 0xF4 || rest.size() < length - 1) return {};

  // Keeps the first byte's payload bits. For C3 A9 the length is 2 and the mask 1F, which leaves
  // 3; the loop then makes 3 << 6 | 29 hex, which is E9.
  char32_t character = first & (0x7F >> length);
  for (const char next : rest.substr(0, length - 1)) {
    if ((next & 0xC0) != 0x80) return {};
    character = character << 6 | (next & 0x3F);
  }
  // The smallest character of each length: a longer form than needed is no UTF-8, nor is half a pair.
  constexpr std::array<char32_t, 5> LOWEST{0, 0, 0x80, 0x800, 0x10000};
  const bool half = character >= 0xD800 && character < 0xE000;
  if (character < LOWEST[length] || character > 0x10FFFF || half) return {};
  text = rest.substr(length - 1);
  return character;
}

void AppendCharacter(std::string& text, char32_t character) {
  const auto tail = [&](int shift) { text += static_cast<char>(0x80 | (character >> shift & 0x3F)); };
  if (character < 0x80) {
    text += static_cast<char>(character);
  } else if (character < 0x800) {
    text += static_cast<char>(0xC0 | character >> 6);
    tail(0);
  } else if (character < 0x10000) {
    text += static_cast<char>(0xE0 | character >> 12);
    tail(6);
    tail(0);
  } else {
    text += static_cast<char>(0xF0 | character >> 18);
    tail(12);
    tail(6);
    tail(0);
  }
}

int Utf16Length(std::string_view text) {
  // A broken byte reads as 0 here and counts as one unit.
  int length = 0;
  while (!text.empty()) length += TakeCharacter(text).value_or(0) > 0xFFFF ? 2 : 1;
  return length;
}

}  // namespace Engine
