#pragma once

#include "engine/ui/motion/tween_player.h"
#include "engine/ui/pictures/label.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/popups/show_tooltip_popup_signal.h"

// Stays over everything, whatever screen opens, until its tween has played.
class TooltipPopup final : public PopupWith<ShowTooltipParameter> {
 public:
  static constexpr std::string_view TypeName = "TooltipPopup";

  bool EnableBack() const override { return true; }
  bool AddToListShow() const override { return false; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowTooltipParameter>& parameter) override;

  Engine::Ref<Engine::Widget> widget;  // all of it
  Engine::Ref<Engine::Widget> anchor;  // its bottom edge says where it stands
  Engine::Ref<Engine::Label> lb_text;
  Engine::Ref<Engine::TweenPlayer> PlayTween;
};

class ShowTooltipPopupCmd final : public ShowPopupCmd<TooltipPopup> {
 public:
  ShowTooltipPopupCmd();
};
