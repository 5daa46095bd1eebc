/*
 * Declares the settings popup and the command that opens it. The popup knows its rows only as
 * AbsSettingPopupItemLogic, so a new kind of row changes nothing here.
 */
#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

/* Enough for declaring AddRow. Whoever calls it needs the full type, which the .cpp includes. */
class AbsSettingPopupItemLogic;

class SettingPopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "SettingPopup";

  bool EnableBack() const override { return true; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override;
  void AddRow(std::unique_ptr<AbsSettingPopupItemLogic> logic);

  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_mask;
  /* Parent of the rows that AddRow makes. */
  Engine::Ref<Engine::Table> table;
  Engine::Ref<Engine::Label> lb_version;
  Engine::Ref<Engine::Label> lb_configVersion;
};

class ShowSettingPopupCmd final : public ShowPopupCmd<SettingPopup> {
 public:
  ShowSettingPopupCmd();
};
