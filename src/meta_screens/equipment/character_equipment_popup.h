#pragma once

#include "interface/popups/abs_popup.h"

// The screen on which the player dresses the hero.
class CharacterEquipmentPopup : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterEquipmentPopup";
};
