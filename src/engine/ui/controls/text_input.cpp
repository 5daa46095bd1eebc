/*
 * Edits a line of text held in two parts: value is what counts, composed is what is still being
 * formed, and the label shows one after the other. Write works on a copy and hands it to SetValue,
 * so one call raises changed once at most, however many characters it brings. Compose touches the
 * label alone and raises nothing.
 */
#include "engine/ui/controls/text_input.h"

#include "engine/core/utf8.h"
#include "engine/rendering/drawing.h"
#include "engine/scene/field_list.h"
#include "engine/ui/touch_router.h"

namespace Engine {
namespace {

constexpr char32_t BACKSPACE = '\b';

bool IsControl(char32_t character) { return character < ' ' || character == 0x7F; }

void RemoveLastCharacter(std::string& text) {
  // In UTF-8 the bytes after a character's first look like 10xxxxxx. Of C3 A9 the loop takes A9,
  // and the line after it C3.
  const auto isTail = [](char byte) { return (byte & 0xC0) == 0x80; };
  while (!text.empty() && isTail(text.back())) text.pop_back();
  if (!text.empty()) text.pop_back();
}

}  // namespace

void TextInput::SetValue(std::string_view text) {
  if (value == text) return;
  value = text;
  ShowValue();
  changed.Raise();
}

void TextInput::Write(std::string_view text) {
  std::string written = value;
  while (!text.empty()) {
    const std::optional<char32_t> character = TakeCharacter(text);
    if (character == BACKSPACE) {
      RemoveLastCharacter(written);
    } else if (character && !IsControl(*character)) {
      std::string longer = written;
      AppendCharacter(longer, *character);
      // At 4 of 5 units a character that needs two is left out, but a plain letter after it still
      // fits.
      if (characterLimit == 0 || Utf16Length(longer) <= characterLimit) written = std::move(longer);
    }
  }
  SetValue(written);
}

void TextInput::Compose(std::string_view text) {
  if (composed == text) return;
  composed = text;
  ShowValue();
}

void TextInput::WriteComposed() {
  const std::string text = composed;
  // Emptied before writing, so that neither the label nor a listener of changed meets the same
  // text twice.
  Compose("");
  Write(text);
}

void TextInput::ShowValue() {
  if (!label) return;
  label->hasMarkup = false;
  label->text = value + composed;
}

void TextInput::Draw(Drawing& drawing) const {
  Button::Draw(drawing);
  if (label && TouchRouter::Current().Writing() == this) DrawBar(drawing);
}

void TextInput::DrawBar(Drawing& drawing) const {
  constexpr float WIDTH = 3;
  const glm::vec2 room = label->DrawnSize();
  const float text = label->PrintedSize().x;
  // For a text 80 wide in a label of 200 the bar stands at 80, 140 or 200.
  const float end = label->alignment == Label::Alignment::Left     ? text
                    : label->alignment == Label::Alignment::Center ? (room.x + text) / 2
                                                                   : room.x;
  FillOnLabel({end, room.y * 0.1f}, {end + WIDTH, room.y * 0.9f}, drawing);
  if (composed.empty()) return;
  // The composed part comes last, so its underline reaches back from the end by its own length.
  const float length = MeasureText({composed, false, false}, label->PrintedFontSize(), room.x).x;
  FillOnLabel({end - length, 0}, {end, WIDTH}, drawing);
}

// Between two points from its lower left corner, in its units.
void TextInput::FillOnLabel(const glm::vec2& low, const glm::vec2& high, Drawing& drawing) const {
  for (const glm::vec2& corner : {low, {high.x, low.y}, high, {low.x, high.y}}) {
    drawing.Add(label->WorldPoint(corner / label->DrawnSize()));
  }
  drawing.FillPolygon(label->DrawnColor());
}

void TextInput::Fields(FieldList& fields) {
  Button::Fields(fields);
  fields("value", value);
  fields("characterLimit", characterLimit);
  fields.Part("label", label);
}

void TextInput::OnCreated() { ShowValue(); }

void TextInput::OnDisabled() {
  // What is still being composed is dropped here, not written.
  Compose("");
  Button::OnDisabled();
}

}  // namespace Engine
