/*
 * Runs a single row of the settings. It takes over a logic object, lets it fill in the label, and
 * sends it every later click.
 */
#include "app_shell/settings/setting_popup_item_view.h"

#include "app_shell/settings/dev_tool_popup.h"
#include "app_shell/settings/gift_code_popup.h"
#include "engine/scene/field_list.h"
#include "engine/ui/controls/button.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"

void SettingPopupItemView::Init(std::unique_ptr<AbsSettingPopupItemLogic> rowLogic) {
  // Stored before its Init is called, as the parameter is empty after the move.
  logic = std::move(rowLogic);
  logic->Init(*this);
}

void SettingPopupItemView::Show(std::string text) { lb_button->text = std::move(text); }

void SettingPopupItemView::Show(std::string_view icon, std::string text) {
  // The plain label gives way to the group with the icon. The other Show doesn't switch back, so a
  // row keeps to one of the two.
  lb_button->Object().SetActive(false);
  wgIcon->SetActive(true);
  lb_button2->text = std::move(text);
  sp_icon->spriteName = icon;
  // Needs the sprite name set above, as the size is that of the sprite.
  sp_icon->TakeSpriteSize();
}

void SettingPopupItemView::Inject(Engine::Injector& inject) {
  inject(showGiftCodePopupSignal);
  inject(showTooltipPopupSignal);
  inject(showDevToolPopupSignal);
  inject(showAskForFeedbackPopupSignal);
}

void SettingPopupItemView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_button", lb_button);
  fields.Part("wgIcon", wgIcon);
  fields.Part("lb_button2", lb_button2);
  fields.Part("sp_icon", sp_icon);
}

void SettingPopupItemView::OnCreated() {
  View::OnCreated();
  Object().Require<Engine::Button>().click.Subscribe([this] {
    // A click before Init has no logic to go to and is ignored.
    if (logic != nullptr) logic->OnClick(*this);
  });
}
