#pragma once

#include <string>

#include "engine/context/signal.h"
#include "interface/popups/abs_show_popup_parameter.h"

class ShowTooltipParameter final : public AbsShowPopupParameter {
 public:
  ShowTooltipParameter(std::string content, bool atBottom) : text(std::move(content)), isBottom(atBottom) {}

  std::string text;
  bool isBottom;  // else in the middle of the screen
};

// Asks for a short text that goes by itself.
class ShowTooltipPopupSignal : public Engine::Signal<ShowTooltipParameter> {};
