#include "engine/ui/pictures/label.h"

#include <limits>

#include "engine/core/utf8.h"
#include "engine/scene/field_list.h"
#include "engine/ui/pictures/text_measure.h"

namespace Engine {

std::string ColorDigits(const Color& color) {
  const Color32 channels(color);
  return fmt::format("{:02X}{:02X}{:02X}{:02X}", channels.r, channels.g, channels.b, channels.a);
}

std::string Label::PlainText() const {
  std::string plain;
  MarkupReader reader = Reader();
  while (reader.Next()) AppendCharacter(plain, reader.Character());
  return plain;
}

MarkupReader Label::Reader() const {
  return {text, hasMarkup, fontStyle == FontStyle::Bold || fontStyle == FontStyle::BoldItalic};
}

float Label::PrintedFontSize() const {
  if (overflow == Overflow::ResizeFreely) return static_cast<float>(fontSize);
  const glm::vec2 room = DrawnSize();
  for (int smaller = fontSize; smaller > 1; --smaller) {
    const glm::vec2 printed = MeasureText(Reader(), static_cast<float>(smaller), room.x);
    if (printed.x <= room.x && printed.y <= room.y) return static_cast<float>(smaller);
  }
  return 1;
}

glm::vec2 Label::PrintedSize() const {
  if (overflow == Overflow::ResizeFreely) return DrawnSize();
  return MeasureText(Reader(), PrintedFontSize(), DrawnSize().x);
}

glm::vec2 Label::DrawnSize() const {
  if (overflow != Overflow::ResizeFreely) return Widget::DrawnSize();
  return MeasureText(Reader(), static_cast<float>(fontSize), std::numeric_limits<float>::infinity());
}

std::string Label::Content() const { return text.empty() ? "" : fmt::format("\"{}\"", PlainText()); }

void Label::Fields(FieldList& fields) {
  Widget::Fields(fields);
  fields("text", text);
  fields("font", font);
  fields("fontSize", fontSize);
  fields("fontStyle", fontStyle);
  fields("alignment", alignment);
  fields("overflow", overflow);
  fields("effect", effect);
  fields("effectColor", effectColor);
  fields("effectDistance", effectDistance);
  fields("hasGradient", hasGradient);
  fields("gradientTop", gradientTop);
  fields("gradientBottom", gradientBottom);
}

}  // namespace Engine
