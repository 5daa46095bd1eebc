/*
 * Asks a question with two answers. OnShowPopup keeps the parameter and fills the labels; the
 * buttons, wired once in OnCreated, hide the popup and run an action from the parameter shown
 * last.
 */
#include "interface/popups/confirm_popup.h"

#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"

void ConfirmPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("lb_content", lb_content);
  fields.Part("btn_left", btn_left);
  fields.Part("lb_left", lb_left);
  fields.Part("btn_right", btn_right);
  fields.Part("lb_right", lb_right);
}

void ConfirmPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  // p is read at the click, not now, when it is still null. Choose gets a copy of the action,
  // which stays whole even if the action shows this popup again and replaces p.
  btn_right->click.Subscribe([this] { Choose(p->OnClickRight); });
  btn_left->click.Subscribe([this] { Choose(p->OnClickLeft); });
}

void ConfirmPopup::OnShowPopup(const std::shared_ptr<ShowConfirmPopupParameter>& parameter) {
  p = parameter;
  lb_content->text = p->Content;
  lb_left->text = p->LbLeft;
  lb_right->text = p->LbRight;
}

// The action may ask the next question, in this popup.
void ConfirmPopup::Choose(std::function<void()> action) {
  Hide();
  action();
}

ShowConfirmPopupCmd::ShowConfirmPopupCmd() : ShowPopupCmd(AssetPaths::CONFIRM_POPUP, CameraGroup::UI_2) {}
