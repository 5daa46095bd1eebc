/*
 * Declares a row of the settings and the interface of its logic. The view owns the logic, and the
 * logic gets the view by reference on each call. The view also carries the signals, because it
 * takes part in injection and the logics don't.
 */
#pragma once

#include "engine/context/view.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"

// The interface and the view refer to each other, so one of them has to be declared ahead.
class SettingPopupItemView;
class ShowAskForFeedbackPopupSignal;
class ShowDevToolPopupSignal;
class ShowGiftCodePopupSignal;
class ShowTooltipPopupSignal;

// What one row of the settings shows and does.
class AbsSettingPopupItemLogic {
 public:
  virtual ~AbsSettingPopupItemLogic() = default;

  // Called once the row owns the logic.
  virtual void Init(SettingPopupItemView& itemView) = 0;  // fills its label
  virtual void OnClick(SettingPopupItemView& itemView) = 0;
};

class SettingPopupItemView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "SettingPopupItemView";

  // To be called once for a new row, with a logic that isn't null, as it is used at once.
  void Init(std::unique_ptr<AbsSettingPopupItemLogic> rowLogic);

  void Show(std::string text);
  // For a row with an icon, whose name is looked up among the sprites.
  void Show(std::string_view icon, std::string text);

  // What the rows open.
  std::shared_ptr<ShowGiftCodePopupSignal> showGiftCodePopupSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  std::shared_ptr<ShowDevToolPopupSignal> showDevToolPopupSignal;
  std::shared_ptr<ShowAskForFeedbackPopupSignal> showAskForFeedbackPopupSignal;

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  // Empty until Init, and destroyed together with the row.
  std::unique_ptr<AbsSettingPopupItemLogic> logic;

  Engine::Ref<Engine::Label> lb_button;
  // In its place, for a text with an icon.
  Engine::Ref<Engine::SceneObject> wgIcon;
  Engine::Ref<Engine::Label> lb_button2;
  Engine::Ref<Engine::Sprite> sp_icon;
};
