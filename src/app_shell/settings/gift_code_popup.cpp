/*
 * Runs the popup for gift codes: a click on the claim button sends off the text of the input field
 * as a signal.
 */
#include "app_shell/settings/gift_code_popup.h"

#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"

void GiftCodePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(useGiftCodeSignal);
}

void GiftCodePopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_close", btn_close);
  fields.Part("InputField", InputField);
  fields.Part("btn_claim", btn_claim);
}

void GiftCodePopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_close->click.Subscribe([this] { Hide(); });
  btn_claim->click.Subscribe([this] { Claim(); });
}

// The text goes out as typed, even when empty, and the popup stays open afterwards.
void GiftCodePopup::Claim() const { useGiftCodeSignal->Dispatch(InputField->Value()); }

ShowGiftCodePopupCmd::ShowGiftCodePopupCmd() : ShowPopupCmd(AssetPaths::GIFT_CODE_POPUP, CameraGroup::UI_2) {}
