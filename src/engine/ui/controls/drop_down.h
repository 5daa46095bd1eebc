#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"

namespace Engine {

// Shows the chosen one of several texts. A click opens the list of all, over everything else in its panel; a
// click on one of them chooses it. The list hangs below it, or stands above it where there is more room, and
// scrolls when it is longer than that.
class DropDown final : public Button {
 public:
  static constexpr std::string_view TypeName = "UI.DropDown";

  Ref<Label> label;
  std::vector<std::string> options;

  const std::string& Value() const { return value; }
  void SetValue(std::string_view text);  // need not be one of the options

  Event<> changed;

  bool IsOpen() const { return static_cast<bool>(list); }
  Button& Option(std::size_t index) const;  // in the open list

  void Fields(FieldList& fields) override;
  void OnCreated() override;
  void OnDisabled() override;

 protected:
  void OnClick() override;

 private:
  void ShowValue();
  void Open();
  SceneObject& AddWindow(const Box& screen);
  void AddOption(SceneObject& window, const std::string& option);
  void Close();

  std::string value;
  Ref<SceneObject> list;
};

}  // namespace Engine
