#pragma once

#include <string>

#include "engine/rendering/drawing.h"
#include "engine/ui/pictures/text_lines.h"
#include "engine/ui/widget.h"

namespace Engine {

// The game's font has no italics: they are printed upright.
enum class FontStyle { Normal, Bold, Italic, BoldItalic };

// Shows a text, broken into lines where it is wider than the label. What stands between "[RRGGBBAA]" and
// "[-]" has that colour, and what stands after "[b]", up to a "[/b]", is bold.
class Label : public Widget {
 public:
  static constexpr std::string_view TypeName = "UI.Label";

  Label() { size = {200, 40}; }

  std::string text;
  bool hasMarkup = true;  // off for what a player has typed

  std::string font;  // only noted: all text is printed in the game's own
  int fontSize = 24;
  FontStyle fontStyle = FontStyle::Normal;

  enum class Alignment { Left, Center, Right };
  Alignment alignment = Alignment::Center;

  // A text that is too large for the label is printed smaller, or the label takes the text's size: then
  // only line breaks in the text end its lines.
  enum class Overflow { Shrink, ResizeFreely };
  Overflow overflow = Overflow::Shrink;

  enum class Effect { None, Shadow, Outline };
  Effect effect = Effect::None;
  Color effectColor = Color::BLACK;
  glm::vec2 effectDistance{1, 1};

  bool hasGradient = false;
  Color gradientTop = Color::WHITE;
  Color gradientBottom = Color::WHITE;

  // What is printed.
  std::string PlainText() const;  // without the markup
  float PrintedFontSize() const;
  glm::vec2 PrintedSize() const;
  glm::vec2 DrawnSize() const override;

  void Draw(Drawing& drawing) const override;
  std::string Content() const override;

  void Fields(FieldList& fields) override;

 private:
  MarkupReader Reader() const;
  float LineStart(float lineWidth) const;
  // The text once, or what lies behind it.
  struct Print {
    float size;
    Color color;
    bool isBehind = false;  // in one colour
    glm::vec2 offset{0};
    float edge = 0;
  };
  void DrawText(const Print& print, Drawing& drawing) const;
  Paint PaintOf(const Print& print, const MarkupReader& character) const;
};

// A colour for the markup: RRGGBBAA.
std::string ColorDigits(const Color& color);
// The markup of a text in that colour.
std::string InColor(const Color& color, std::string_view text);

template <>
struct EnumRange<FontStyle> {
  static constexpr auto first = FontStyle::Normal;
  static constexpr auto last = FontStyle::BoldItalic;
};
template <>
struct EnumRange<Label::Alignment> {
  static constexpr auto first = Label::Alignment::Left;
  static constexpr auto last = Label::Alignment::Right;
};
template <>
struct EnumRange<Label::Overflow> {
  static constexpr auto first = Label::Overflow::Shrink;
  static constexpr auto last = Label::Overflow::ResizeFreely;
};
template <>
struct EnumRange<Label::Effect> {
  static constexpr auto first = Label::Effect::None;
  static constexpr auto last = Label::Effect::Outline;
};

}  // namespace Engine
