#pragma once

#include <functional>

#include "engine/context/signal.h"
#include "engine/ui/controls/button.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class ShowAskForFeedbackPopupParameter final : public AbsShowPopupParameter {
 public:
  explicit ShowAskForFeedbackPopupParameter(std::function<void()> onClose) : OnClose(std::move(onClose)) {}

  std::function<void()> OnClose;
};

// Asks the player what he thinks of the game.
class ShowAskForFeedbackPopupSignal : public Engine::Signal<ShowAskForFeedbackPopupParameter> {};

// Leads to the place where the player can tell. Who has been there isn't asked again, except by the settings.
class AskForFeedBackPopup final : public PopupWith<ShowAskForFeedbackPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "AskForFeedBackPopup";

  void Hide() override;
  bool EnableBack() const override { return true; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowAskForFeedbackPopupParameter>& shown) override;
  static void Feedback();

  std::shared_ptr<ShowAskForFeedbackPopupParameter> parameter;

  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_notNow;
  Engine::Ref<Engine::Button> btn_feedback;
};

class ShowAskForFeedbackPopupCmd final : public ShowPopupCmd<AskForFeedBackPopup> {
 public:
  ShowAskForFeedbackPopupCmd();
};
