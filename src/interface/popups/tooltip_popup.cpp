/*
 * Shows a short text and hides it when its tween has finished. The end is wired once in OnCreated;
 * OnShowPopup places the text, fills it in and starts the tween.
 */
#include "interface/popups/tooltip_popup.h"

#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"

void TooltipPopup::Fields(Engine::FieldList& fields) {
  fields.Part("widget", widget);
  fields.Part("anchor", anchor);
  fields.Part("lb_text", lb_text);
  fields.Part("PlayTween", PlayTween);
}

void TooltipPopup::OnCreated() {
  AbsPopup::OnCreated();
  PlayTween->finished.Subscribe([this] { Hide(); });
}

void TooltipPopup::OnShowPopup(const std::shared_ptr<ShowTooltipParameter>& parameter) {
  // A share of the height and an offset: {0, 20} lies 20 above the bottom, {0.5f, 0} halfway up.
  constexpr Engine::Anchor ABOVE_BOTTOM{0, 20};
  constexpr Engine::Anchor MIDDLE{0.5f, 0};
  anchor->anchors.bottom = parameter->isBottom ? ABOVE_BOTTOM : MIDDLE;
  widget->UpdateAnchors();
  lb_text->text = parameter->text;
  widget->color.a = 1;
  PlayTween->PlayForward();
}

ShowTooltipPopupCmd::ShowTooltipPopupCmd() : ShowPopupCmd(AssetPaths::TOOLTIP_POPUP, CameraGroup::UI_2) {}
