/*
 * Fills in what each row of the settings shows and what a click on it does. Most rows just set a
 * label and dispatch one of the signals that the row's view holds; the one for the frame rate
 * changes a stored setting and redraws itself.
 */
#include "app_shell/settings/setting_popup_item_logics.h"

#include "app_shell/settings/dev_tool_popup.h"
#include "app_shell/settings/gift_code_popup.h"
#include "foundation/text/string_extension.h"
#include "game_data/settings/settings_store.h"
#include "interface/layout/sprite_names.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "interface/texts/localization_text.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"

void OnOffFpsLogic::OnClick(SettingPopupItemView& itemView) {
  // With nothing stored, EnableFps gives true, so the first click stores false and the row then
  // reads OFF.
  SettingsStore::SetBool(SettingsStore::FPS_CONFIG, !EnableFps());
  ShowOnOff(itemView);
}

// The single place with the default, so that the click and the label can't disagree.
bool OnOffFpsLogic::EnableFps() { return SettingsStore::GetBool(SettingsStore::FPS_CONFIG, true); }

void OnOffFpsLogic::ShowOnOff(SettingPopupItemView& itemView) {
  itemView.Show(IconNames::ICON_FPS, EnableFps() ? LocalizationText::ON() : LocalizationText::OFF());
}

void SettingFeedbackButton::Init(SettingPopupItemView& itemView) {
  itemView.Show(LocalizationText::FEEDBACK());
}

void SettingFeedbackButton::OnClick(SettingPopupItemView& itemView) {
  // The parameter wants a callback, but nothing is to be done here afterwards.
  itemView.showAskForFeedbackPopupSignal->Dispatch(ShowAskForFeedbackPopupParameter([] {}));
}

void GiftCodeLogic::Init(SettingPopupItemView& itemView) {
  itemView.Show(StringExtension::ToFirstLetterUpcase(LocalizationText::GIFT_CODE()));
}

void GiftCodeLogic::OnClick(SettingPopupItemView& itemView) { itemView.showGiftCodePopupSignal->Dispatch(); }

void CopyUIDLogic::Init(SettingPopupItemView& itemView) { itemView.Show(LocalizationText::COPY_UID()); }

void CopyUIDLogic::OnClick(SettingPopupItemView& itemView) {
  itemView.showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
}

// Not localized, unlike the other rows: only testers get to see it.
void DevToolLogic::Init(SettingPopupItemView& itemView) { itemView.Show("DEV TOOL"); }

void DevToolLogic::OnClick(SettingPopupItemView& itemView) { itemView.showDevToolPopupSignal->Dispatch(); }
