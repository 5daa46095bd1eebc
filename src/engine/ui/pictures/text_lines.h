#pragma once

#include <glm/glm.hpp>
#include <optional>
#include <string_view>

#include "engine/math/color.h"

namespace Engine {

// Goes through a label's text character by character, past its markup.
class MarkupReader {
 public:
  MarkupReader(std::string_view text, bool hasMarkup, bool bold)
      : rest(text), readsMarkup(hasMarkup), isAllBold(bold), isBold(bold) {}

  bool Next();
  char32_t Character() const { return character; }
  bool IsBold() const { return isBold; }
  const std::optional<Color>& OwnColor() const { return color; }

 private:
  bool SkipTag();

  std::string_view rest;
  bool readsMarkup;
  bool isAllBold;
  bool isBold;
  std::optional<Color> color;
  char32_t character = 0;
};

// Breaks a text into lines of at most some width. A single word that is wider isn't broken.
class TextLines {
 public:
  TextLines(const MarkupReader& text, float printedFontSize, float greatestWidth);

  bool Next();
  // Of the line: where its text begins, how many characters it has, and how wide they are. The space that it
  // was broken at isn't part of it.
  const MarkupReader& Start() const { return start; }
  int Length() const { return length; }
  float Width() const { return width; }

 private:
  MarkupReader start;
  MarkupReader next;
  float fontSize;
  float maxWidth;
  int length = 0;
  float width = 0;
  bool hasMore;
};

// From the middle of one line to the next, in font sizes.
inline constexpr float LINE_HEIGHT = 1.2f;

// The room that the lines take together.
glm::vec2 MeasureText(const MarkupReader& text, float fontSize, float maxWidth);

}  // namespace Engine
