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
      if (characterLimit == 0 || Utf16Length(longer) <= characterLimit) written = std::move(longer);
    }
  }
  SetValue(written);
}

void TextInput::ShowValue() {
  if (!label) return;
  label->hasMarkup = false;
  label->text = value;
}

void TextInput::Draw(Drawing& drawing) const {
  Button::Draw(drawing);
  if (label && TouchRouter::Current().Writing() == this) DrawBar(drawing);
}

void TextInput::DrawBar(Drawing& drawing) const {
  constexpr float WIDTH = 3;
  const float room = label->DrawnSize().x;
  const float text = label->PrintedSize().x;
  const float left = label->alignment == Label::Alignment::Left     ? text
                     : label->alignment == Label::Alignment::Center ? (room + text) / 2
                                                                    : room;
  const float from = left / room, to = (left + WIDTH) / room;
  for (const glm::vec2& corner : {glm::vec2(from, 0.1f), {to, 0.1f}, {to, 0.9f}, {from, 0.9f}}) {
    drawing.Add(label->WorldPoint(corner));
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

}  // namespace Engine
