/*
 * Carries a question to the confirm popup: its text, and a label and an action for each of the two
 * buttons.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/context/signal.h"
#include "interface/popups/abs_show_popup_parameter.h"

class ShowConfirmPopupParameter final : public AbsShowPopupParameter {
 public:
  // Right comes before left, in labels and in actions.
  ShowConfirmPopupParameter(std::string content, std::string rightLabel, std::string leftLabel,
                            std::function<void()> rightAction, std::function<void()> leftAction)
      : Content(std::move(content)),
        LbRight(std::move(rightLabel)),
        LbLeft(std::move(leftLabel)),
        OnClickRight(std::move(rightAction)),
        OnClickLeft(std::move(leftAction)) {}

  std::string Content;
  std::string LbRight;
  std::string LbLeft;
  // Both actions need something to call, if only a lambda that does nothing: the popup calls them
  // unchecked, and an empty std::function throws.
  std::function<void()> OnClickRight;
  std::function<void()> OnClickLeft;
};

// Asks the player a question with two answers. A touch beside them is none.
class ShowConfirmPopupSignal : public Engine::Signal<ShowConfirmPopupParameter> {};
