/*
 * Leads the player to the feedback address, or just closes. Whoever shows the popup passes an
 * OnClose, which is kept until Hide runs it, whichever button or back key led there.
 */
#include "meta_screens/notices/ask_for_feedback_popup.h"

#include "engine/core/device.h"
#include "engine/scene/field_list.h"
#include "game_data/settings/settings_store.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

void AskForFeedBackPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_notNow", btn_notNow);
  fields.Part("btn_feedback", btn_feedback);
}

void AskForFeedBackPopup::OnCreated() {
  AbsPopup::OnCreated();
  for (const auto& button : {btn_mask, btn_close, btn_notNow}) {
    button->click.Subscribe([this] { Hide(); });
  }
  btn_feedback->click.Subscribe(&AskForFeedBackPopup::Feedback);
}

void AskForFeedBackPopup::OnShowPopup(const std::shared_ptr<ShowAskForFeedbackPopupParameter>& shown) {
  parameter = shown;
}

void AskForFeedBackPopup::Hide() {
  AbsPopup::Hide();
  // The parameter is emptied before the call, so a second Hide, even one from within OnClose,
  // doesn't run it again.
  if (const auto closed = std::exchange(parameter, nullptr)) closed->OnClose();
}

void AskForFeedBackPopup::Feedback() {
  // AskForFeedbackTriggerLogic reads this flag, so from now on neither playing time nor a beaten
  // boss makes it trigger.
  SettingsStore::SetBool(SettingsStore::AUTO_NOTIFY_FEEDBACK_POPUP, false);
  Engine::Device::Current().openAddress.Raise(LocalizationText::FEEDBACK_LINK());
}

ShowAskForFeedbackPopupCmd::ShowAskForFeedbackPopupCmd()
    : ShowPopupCmd(AssetPaths::ASK_FOR_FEEDBACK_POPUP, CameraGroup::UI_2) {}
