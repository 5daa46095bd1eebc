#pragma once

#include <glm/glm.hpp>
#include <string>
#include <string_view>

namespace Engine {

// Goes through a label's text character by character, past its markup.
class MarkupReader {
 public:
  MarkupReader(std::string_view text, bool hasMarkup, bool bold)
      : rest(text), readsMarkup(hasMarkup), isAllBold(bold), isBold(bold) {}

  bool Next();
  char32_t Character() const { return character; }
  bool IsBold() const { return isBold; }

 private:
  bool SkipTag();

  std::string_view rest;
  bool readsMarkup;
  bool isAllBold;
  bool isBold;
  char32_t character = 0;
};

// The room that a text takes when it is broken into lines of at most some width. A single word that is wider
// isn't broken.
glm::vec2 MeasureText(MarkupReader text, float fontSize, float maxWidth);

}  // namespace Engine
