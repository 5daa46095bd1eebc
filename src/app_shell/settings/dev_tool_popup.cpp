/*
 * Runs the popup for testers. The switches flip a stored setting and then write all the labels
 * anew from the store. The buttons for Blood and Soul give way to a form that asks for an amount,
 * and each amount entered goes out as a reward signal.
 */
#include "app_shell/settings/dev_tool_popup.h"

#include "engine/scene/field_list.h"
#include "game_data/rewards/add_reward_signal.h"
#include "game_data/settings/settings_store.h"
#include "interface/layout/asset_paths.h"

void DevToolPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(addRewardFromItemInfoSignal);
}

void DevToolPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_disableAI", btn_disableAI);
  fields.Part("btn_disableTerrain", btn_disableTerrain);
  fields.Part("btn_disableEffect", btn_disableEffect);
  fields.Part("lb_ai", lb_ai);
  fields.Part("lb_terrain", lb_terrain);
  fields.Part("lb_effect", lb_effect);
  fields.Part("btn_addBlood", btn_addBlood);
  fields.Part("btn_addSoul", btn_addSoul);
  fields.Part("wgButton", wgButton);
  fields.Part("AddResourceContainer", AddResourceContainer);
}

void DevToolPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_close->click.Subscribe([this] { Hide(); });
  btn_disableAI->click.Subscribe([this] { Switch(SettingsStore::ENABLE_AI_CONFIG); });
  btn_disableTerrain->click.Subscribe([this] { Switch(SettingsStore::ENABLE_TERRAIN_CONFIG); });
  btn_disableEffect->click.Subscribe([this] { Switch(SettingsStore::ENABLE_EFFECT_CONFIG); });
  // The type chosen here travels through AskForAmount into the callback, and from there to Grant.
  btn_addBlood->click.Subscribe([this] { AskForAmount(ItemType::Blood); });
  btn_addSoul->click.Subscribe([this] { AskForAmount(ItemType::Soul); });
}

void DevToolPopup::OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) {
  // If the popup was last closed while an amount was being asked for, this brings the buttons
  // back, since Hide calls the callback that shows wgButton. On the very first showing that
  // callback is still empty.
  AddResourceContainer->Hide();
  ShowTexts();
}

void DevToolPopup::ShowTexts() {
  const auto stateOf = [](std::string_view what, const char* setting) {
    // A setting that was never stored counts as on.
    return fmt::format("{} ( {} )", what, SettingsStore::GetBool(setting, true) ? "ON" : "OFF");
  };
  lb_ai->text = stateOf("AI", SettingsStore::ENABLE_AI_CONFIG);
  lb_terrain->text = stateOf("Terrain", SettingsStore::ENABLE_TERRAIN_CONFIG);
  lb_effect->text = stateOf("Effect", SettingsStore::ENABLE_EFFECT_CONFIG);
}

void DevToolPopup::Switch(const char* setting) {
  // The default must be the same as in ShowTexts. With nothing stored, the label says ON, the
  // first click reads true and stores false, and the label turns to OFF. With false as the default
  // here, that click would store true and seem to do nothing.
  SettingsStore::SetBool(setting, !SettingsStore::GetBool(setting, true));
  ShowTexts();
}

void DevToolPopup::AskForAmount(ItemType type) {
  // The buttons stay away while the form is open; its closing callback shows them again.
  wgButton->SetActive(false);
  AddResourceContainer->Show(
      fmt::format("Add {}", EnumName(type)), [this, type](int amount) { Grant(type, amount); },
      [this] { wgButton->SetActive(true); });
}

void DevToolPopup::Grant(ItemType type, int amount) const {
  // Nothing has to happen afterwards, hence the empty callback. The reason marks the reward as a
  // developer's.
  addRewardFromItemInfoSignal->Dispatch({ItemInfo(type, amount, 1), [] {}, true, AddReason::Developer});
}

ShowDevToolPopupCmd::ShowDevToolPopupCmd() : ShowPopupCmd(AssetPaths::DEV_TOOL_POPUP, CameraGroup::UI_2) {}
