/*
 * Builds the settings popup. Its rows are made once, on creation, each from the same prefab and
 * with a logic object that decides what the row shows and does. The version texts are written at
 * each showing.
 */
#include "app_shell/settings/setting_popup.h"

#include "app_shell/settings/setting_popup_item_logics.h"
#include "app_shell/version.h"
#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

void SettingPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_close", btn_close);
  fields.Part("table", table);
  fields.Part("lb_version", lb_version);
  fields.Part("lb_configVersion", lb_configVersion);
}

void SettingPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_close->click.Subscribe([this] { Hide(); });
  // The order of these calls is the order in which the rows are added to the table.
  AddRow(std::make_unique<OnOffFpsLogic>());
  AddRow(std::make_unique<SettingFeedbackButton>());
  AddRow(std::make_unique<GiftCodeLogic>());
  AddRow(std::make_unique<CopyUIDLogic>());
  if (Utils::IsTester()) AddRow(std::make_unique<DevToolLogic>());
  // Comes after the last row, so that the table lays out all of them, the one for testers
  // included.
  table->Reposition();
}

// The row takes over the logic, so each row needs an object of its own.
void SettingPopup::AddRow(std::unique_ptr<AbsSettingPopupItemLogic> logic) {
  PrefabUtils::InstantiatePrefab(table->Object(), AssetPaths::SETTING_POPUP_ITEM_VIEW)
      .Require<SettingPopupItemView>()
      .Init(std::move(logic));
}

void SettingPopup::OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) {
  lb_version->text = fmt::format("{}: {}", LocalizationText::VERSION(), APPLICATION_VERSION);
  // Derived from the application version: 1.2 would be shown as 1.2.0.
  lb_configVersion->text = fmt::format("{}: {}.0", LocalizationText::CONFIG_VERSION(), APPLICATION_VERSION);
}

ShowSettingPopupCmd::ShowSettingPopupCmd() : ShowPopupCmd(AssetPaths::SETTING_POPUP, CameraGroup::UI_2) {}
