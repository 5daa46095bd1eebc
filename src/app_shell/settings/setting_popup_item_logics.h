/*
 * Declares one class for each kind of row in the settings. None of them has fields: they get the
 * view passed in on every call, and use its signals and its Show methods.
 */
#pragma once

#include "app_shell/settings/setting_popup_item_view.h"

// The rows of the settings.

// Whether the frame rate is to be shown.
class OnOffFpsLogic final : public AbsSettingPopupItemLogic {
 public:
  // Draws the row in the same way as after a click, so both agree on text and icon.
  void Init(SettingPopupItemView& itemView) override { ShowOnOff(itemView); }
  void OnClick(SettingPopupItemView& itemView) override;

 private:
  // Reads the store each time, so there is no copy that could grow stale.
  static bool EnableFps();
  static void ShowOnOff(SettingPopupItemView& itemView);
};

class SettingFeedbackButton final : public AbsSettingPopupItemLogic {
 public:
  void Init(SettingPopupItemView& itemView) override;
  void OnClick(SettingPopupItemView& itemView) override;
};

class GiftCodeLogic final : public AbsSettingPopupItemLogic {
 public:
  void Init(SettingPopupItemView& itemView) override;
  void OnClick(SettingPopupItemView& itemView) override;
};

class CopyUIDLogic final : public AbsSettingPopupItemLogic {
 public:
  void Init(SettingPopupItemView& itemView) override;
  void OnClick(SettingPopupItemView& itemView) override;
};

// SettingPopup adds this row for testers only.
class DevToolLogic final : public AbsSettingPopupItemLogic {
 public:
  void Init(SettingPopupItemView& itemView) override;
  void OnClick(SettingPopupItemView& itemView) override;
};
