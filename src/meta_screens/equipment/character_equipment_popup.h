#pragma once

#include "app_shell/ui/abs_popup.h"

namespace Equipment {

// The screen on which the player dresses the hero.
class CharacterEquipmentPopup : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterEquipmentPopup";
};

}  // namespace Equipment
