/*
 * Declares a box with two answers and the command that shows it. The command finds or makes the
 * popup, ShowPopup hands it over to the manager and activates it, and OnShowPopup fills it in.
 */
#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/popups/show_confirm_popup_signal.h"

class ConfirmPopup final : public PopupWith<ShowConfirmPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "ConfirmPopup";

  /* The back key closes it as a touch on the mask does: neither action runs. */
  bool EnableBack() const override { return true; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowConfirmPopupParameter>& parameter) override;
  void Choose(std::function<void()> action);

  Engine::Ref<Engine::Label> lb_content;
  Engine::Ref<Engine::Label> lb_right;
  Engine::Ref<Engine::Label> lb_left;
  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_right;
  Engine::Ref<Engine::Button> btn_left;
  /* What the buttons act on: null until the first showing, then replaced at each one. */
  std::shared_ptr<ShowConfirmPopupParameter> p;
};

class ShowConfirmPopupCmd final : public ShowPopupCmd<ConfirmPopup> {
 public:
  ShowConfirmPopupCmd();
};
