/*
 * Reads a text character by character past its markup and breaks it into lines for a given width.
 * A copy of a MarkupReader marks a place together with its colour and boldness, and TextLines goes
 * back to such copies when a line has grown too wide. MeasureText runs through the same lines, so
 * its result agrees with what is printed.
 */
#include "engine/ui/pictures/text_lines.h"

#include <charconv>

#include "engine/core/utf8.h"
#include "engine/ui/pictures/font.h"

namespace Engine {
namespace {

// The scripts of East Asia are written without spaces: a line may end after each character.
bool IsWord(char32_t character) { return character >= 0x2E80; }

bool IsColor(std::string_view tag) {
  // The size is checked first, as the rest of the text may be shorter than a tag.
  return tag.size() == 10 && tag[9] == ']' &&
         std::all_of(tag.begin() + 1, tag.begin() + 9,
                     [](unsigned char digit) { return std::isxdigit(digit) != 0; });
}

// RRGGBBAA, as IsColor has found them.
Color ReadDigits(std::string_view digits) {
  std::uint32_t value = 0;
  std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
  const auto channel = [&](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255; };
  return {channel(24), channel(16), channel(8), channel(0)};
}

}  // namespace

bool MarkupReader::SkipTag() {
  if (rest.starts_with("[b]") || rest.starts_with("[/b]")) {
    // In a text that is bold throughout, a closing tag changes nothing.
    isBold = isAllBold || rest[1] == 'b';
    rest.remove_prefix(rest[1] == 'b' ? 3 : 4);
  } else if (rest.starts_with("[-]")) {
    color.reset();
    rest.remove_prefix(3);
  } else if (rest.starts_with('[') && IsColor(rest.substr(0, 10))) {
    color = ReadDigits(rest.substr(1, 8));
    rest.remove_prefix(10);
  } else {
    // Any other bracket is left in place and read as an ordinary character.
    return false;
  }
  return true;
}

bool MarkupReader::Next() {
  while (readsMarkup && SkipTag()) {
  }
  if (rest.empty()) return false;
  character = TakeCharacter(rest).value_or(U'\uFFFD');
  return true;
}

TextLines::TextLines(const MarkupReader& text, float printedFontSize, float greatestWidth)
    : start(text), next(text), fontSize(printedFontSize), maxWidth(greatestWidth) {
  // Tried on a copy, so the start doesn't move. A text of nothing but markup has no lines.
  hasMore = MarkupReader(text).Next();
}

bool TextLines::Next() {
  if (!hasMore) return false;
  start = next;
  length = 0;
  width = 0;
  // The last place where the line may be broken.
  MarkupReader afterBreak = next;
  int brokenLength = 0;
  float brokenWidth = 0;
  bool isInWord = false;

  while (next.Next()) {
    const char32_t character = next.Character();
    // The break itself isn't counted. More is still expected, so a text that ends with one gets an
    // empty last line.
    if (character == '\n') return true;
    const float added = fontSize * Font::Standard(next.IsBold()).Find(character).width;
    if (character == ' ') {
      // Only the first space after a word sets the end of the line, while afterBreak moves past
      // them all: spaces at a break count for neither line.
      if (isInWord) {
        brokenLength = length;
        brokenWidth = width;
      }
      isInWord = false;
      afterBreak = next;
    } else if (width + added > maxWidth && brokenLength > 0) {
      next = afterBreak;
      length = brokenLength;
      width = brokenWidth;
      return true;
    }
    ++length;
    width += added;
    if (character == ' ') continue;
    // After a character that is a word by itself the line may end at once, so the break is noted
    // here without waiting for a space.
    isInWord = !IsWord(character);
    if (isInWord) continue;
    brokenLength = length;
    brokenWidth = width;
    afterBreak = next;
  }
  hasMore = false;
  return true;
}

glm::vec2 MeasureText(const MarkupReader& text, float fontSize, float maxWidth) {
  glm::vec2 size{0};
  TextLines lines(text, fontSize, maxWidth);
  while (lines.Next()) size = {std::max(size.x, lines.Width()), size.y + fontSize * LINE_HEIGHT};
  return size;
}

}  // namespace Engine
