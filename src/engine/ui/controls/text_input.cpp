#include "engine/ui/controls/text_input.h"

#include "engine/core/utf8.h"
#include "engine/scene/field_list.h"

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

void TextInput::Fields(FieldList& fields) {
  Button::Fields(fields);
  fields("value", value);
  fields("characterLimit", characterLimit);
  fields.Part("label", label);
}

void TextInput::OnCreated() { ShowValue(); }

}  // namespace Engine
