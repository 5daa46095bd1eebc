/*
 * Prints a text as filled polygons, one for each character, line by line. Reader gives every pass
 * a fresh start over the text and its markup, so measuring and drawing meet the same characters.
 * Draw settles size and colours, then lets DrawText print the effect first and the text over it.
 * Depending on the overflow, either the print shrinks to the label or the label's size comes from
 * the text.
 */
#include "engine/ui/pictures/label.h"

#include <limits>

#include "engine/core/utf8.h"
#include "engine/rendering/shape.h"
#include "engine/scene/field_list.h"
#include "engine/ui/pictures/font.h"
#include "engine/ui/pictures/text_lines.h"

namespace Engine {
namespace {

// Of the height of capital letters, in font sizes: so far does their line lie under their middle.
constexpr float HALF_CAPITAL = 0.365f;
constexpr float OVERLAP = 0.25f;  // so much of an edge lies under its character

}  // namespace

std::string ColorDigits(const Color& color) {
  const Color32 channels(color);
  return fmt::format("{:02X}{:02X}{:02X}{:02X}", channels.r, channels.g, channels.b, channels.a);
}

std::string InColor(const Color& color, std::string_view text) {
  // The closing tag clears the colour altogether: if the text stands inside another coloured one,
  // what follows it doesn't get the outer colour back.
  return fmt::format("[{}]{}[-]", ColorDigits(color), text);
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
  // Lines break differently at each size, so the sizes are tried one by one, each measuring the
  // whole text. If not even 2 fits, the result is 1, fitting or not.
  for (int smaller = fontSize; smaller > 1; --smaller) {
    const glm::vec2 printed = MeasureText(Reader(), static_cast<float>(smaller), room.x);
    // The width needs its own check, as a single word wider than the room isn't broken.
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

void Label::Draw(Drawing& drawing) const {
  const Print front{.size = PrintedFontSize(), .color = DrawnColor()};
  Print behind{.size = front.size, .color = effectColor, .isBehind = true};
  // Lets the effect fade together with the text.
  behind.color.a *= front.color.a;
  if (effect == Effect::Outline) behind.edge = effectDistance.x;
  // The distance counts to the right and downward, while y grows upward.
  if (effect == Effect::Shadow) behind.offset = glm::vec2(1, -1) * effectDistance;
  if (effect != Effect::None) DrawText(behind, drawing);
  DrawText(front, drawing);
}

void Label::DrawText(const Print& print, Drawing& drawing) const {
  const float size = print.size;
  const float room =
      overflow == Overflow::ResizeFreely ? std::numeric_limits<float>::infinity() : DrawnSize().x;
  const Rect rect = LocalRect();
  const Plane plane(Object().transform);
  // The top of the block of lines, centred in the height.
  glm::vec2 place{0, rect.y + (rect.height + MeasureText(Reader(), size, room).y) / 2};
  // From the top of a line down to where its characters stand. One line of size 20 in a label from
  // 0 to 40 stands at 20 - 20 * 0.365 = 12.7, so its capitals are centred on 20.
  place.y -= size * (LINE_HEIGHT / 2 + HALF_CAPITAL);
  TextLines lines(Reader(), size, room);
  for (; lines.Next(); place.y -= size * LINE_HEIGHT) {
    place.x = LineStart(lines.Width());
    // A copy from the start of the line, which brings along the colour and boldness begun on
    // earlier lines.
    MarkupReader reader = lines.Start();
    for (int i = 0; i < lines.Length() && reader.Next(); ++i) {
      const Font::Glyph& glyph = Font::Standard(reader.IsBold()).Find(reader.Character());
      // An edge leaves out what the character will cover, so that it doesn't show through a faded one.
      if (print.edge > 0) {
        for (auto point = glyph.outline.rbegin(); point != glyph.outline.rend(); ++point) {
          drawing.Add(plane.ToWorld(place + point->place * size - point->outward * (print.edge * OVERLAP)));
        }
      }
      for (const Font::Point& point : glyph.outline) {
        // The edge isn't multiplied by the font size: it is as wide on small print as on large.
        drawing.Add(plane.ToWorld(place + print.offset + point.place * size + point.outward * print.edge));
      }
      drawing.FillPolygon(PaintOf(print, reader));
      place.x += glyph.width * size;
    }
  }
}

float Label::LineStart(float lineWidth) const {
  const Rect rect = LocalRect();
  // The room left over. A line of 120 in a label of 200 leaves 80: it starts at 80 when aligned
  // right and at 40 when centred.
  const float left = rect.width - lineWidth;
  if (alignment == Alignment::Left) return rect.x;
  return rect.x + (alignment == Alignment::Right ? left : left / 2);
}

Paint Label::PaintOf(const Print& print, const MarkupReader& character) const {
  if (print.isBehind) return print.color;
  // Multiplied, so that a part coloured by markup still takes on the label's tint and fades with
  // it. White changes nothing.
  const Color drawn = print.color * character.OwnColor().value_or(Color::WHITE);
  return hasGradient ? Paint(drawn * gradientTop, drawn * gradientBottom) : drawn;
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
