#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"

namespace Engine {

// One line of text that the player types. It takes what is typed from the moment it is pressed until
// something else is.
class TextInput final : public Button {
 public:
  static constexpr std::string_view TypeName = "UI.TextInput";

  Ref<Label> label;

  // For what is typed, in UTF-16 units, as names are counted; 0 is no limit.
  int characterLimit = 0;

  const std::string& Value() const { return value; }
  void SetValue(std::string_view text);  // taken as it is, of any length

  Event<> changed;

  // Adds the text, as far as the limit allows; a backspace in it takes away the last character.
  void Write(std::string_view text);

  // Shows after the text, underlined, what the player is still composing. It counts only once it is written.
  void Compose(std::string_view text);
  void WriteComposed();  // as it stands

  void Draw(Drawing& drawing) const override;  // with a bar after the text while it takes what is typed
  void Fields(FieldList& fields) override;
  void OnCreated() override;
  void OnDisabled() override;

 private:
  void ShowValue();
  void DrawBar(Drawing& drawing) const;
  void FillOnLabel(const glm::vec2& low, const glm::vec2& high, Drawing& drawing) const;

  std::string value;
  std::string composed;
};

}  // namespace Engine
