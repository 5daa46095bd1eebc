/*
 * Gives the main menu a popup type with its own name, and a signal without arguments that asks for
 * it.
 */
#pragma once

#include "app_shell/ui/abs_popup.h"
#include "engine/context/signal.h"

class ShowMainScenePopupSignal : public Engine::Signal<> {};

// The main menu.
class MainScenePopup : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "MainScenePopup";
};
