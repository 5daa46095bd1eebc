#pragma once

#include "engine/context/signal.h"
#include "interface/popups/abs_popup.h"

class ShowMainScenePopupSignal : public Engine::Signal<> {};

// The main menu.
class MainScenePopup : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "MainScenePopup";
};
