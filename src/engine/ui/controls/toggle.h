#pragma once

#include "engine/ui/controls/button.h"

namespace Engine {

// A button that stays on or off. Of a group, one at most is on: switching one on switches the others off.
class Toggle final : public Button {
 public:
  static constexpr std::string_view TypeName = "UI.Toggle";

  int group = 0;  // counts within its panel; 0 is none

  bool IsOn() const { return isOn; }
  void SetOn(bool on);

  Event<bool> changed;

  void Fields(FieldList& fields) override;

 protected:
  void OnClick() override;

 private:
  bool isOn = false;
};

}  // namespace Engine
