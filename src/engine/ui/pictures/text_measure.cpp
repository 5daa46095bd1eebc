#include "engine/ui/pictures/text_measure.h"

#include "engine/core/utf8.h"

namespace Engine {
namespace {

constexpr float LINE_HEIGHT = 1.2f;

// The scripts of East Asia are written without spaces: a line may end after each character.
bool IsWord(char32_t character) { return character >= 0x2E80; }

// In font sizes. Near enough to common fonts for a layout to leave the right room.
float WidthOf(char32_t character, bool isBold) {
  static constexpr std::string_view NARROW = " !\"'(),-./:;I[]`fijlrt|";
  static constexpr std::string_view WIDE = "%@MWmw";
  const auto isIn = [&](std::string_view group) {
    return character < 0x80 && group.find(static_cast<char>(character)) != std::string_view::npos;
  };
  float width = 0.55f;
  if (IsWord(character)) {
    width = 1;
  } else if (isIn(NARROW)) {
    width = 0.3f;
  } else if (isIn(WIDE)) {
    width = 0.85f;
  } else if (character >= 'A' && character <= 'Z') {
    width = 0.68f;
  }
  return isBold ? width * 1.07f : width;
}

bool IsColor(std::string_view tag) {
  return tag.size() == 10 && tag[9] == ']' &&
         std::all_of(tag.begin() + 1, tag.begin() + 9,
                     [](unsigned char digit) { return std::isxdigit(digit) != 0; });
}

}  // namespace

bool MarkupReader::SkipTag() {
  if (rest.starts_with("[b]") || rest.starts_with("[/b]")) {
    isBold = isAllBold || rest[1] == 'b';
    rest.remove_prefix(rest[1] == 'b' ? 3 : 4);
  } else if (rest.starts_with("[-]")) {
    rest.remove_prefix(3);
  } else if (rest.starts_with('[') && IsColor(rest.substr(0, 10))) {
    rest.remove_prefix(10);
  } else {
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

glm::vec2 MeasureText(MarkupReader text, float fontSize, float maxWidth) {
  float widest = 0;
  int lines = 0;
  float line = 0;   // the width so far
  float word = 0;   // what of it would go to the next line
  float ended = 0;  // the width up to there, without the space in between
  const auto endLine = [&](float width) {
    widest = std::max(widest, width);
    ++lines;
    ended = 0;
  };

  while (text.Next()) {
    const char32_t character = text.Character();
    if (lines == 0) lines = 1;
    if (character == '\n') {
      endLine(line);
      line = word = 0;
      continue;
    }
    const float width = fontSize * WidthOf(character, text.IsBold());
    if (character == ' ') {
      if (word > 0) ended = line;
      line += width;
      word = 0;
      continue;
    }
    line += width;
    word += width;
    if (line > maxWidth && ended > 0) {
      endLine(ended);
      line = word;
    }
    if (IsWord(character)) {
      ended = line;
      word = 0;
    }
  }
  widest = std::max(widest, line);
  return {widest, static_cast<float>(lines) * fontSize * LINE_HEIGHT};
}

}  // namespace Engine
