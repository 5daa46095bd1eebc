/*
 * Declares the level-up popup, its signal and the command that opens it. The parameter carries the
 * two levels and a closing action; the popup reads the levels while it is being shown and keeps
 * just the action for later.
 */
#pragma once

#include <functional>

#include "engine/context/mediator.h"
#include "engine/context/signal.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class ConfigManager;
class MainCharacterData;

class LevelUpPopupParameter final : public AbsShowPopupParameter {
 public:
  // Both levels are plain ints, so the compiler won't notice if they are swapped: the old level
  // comes first, the new one second.
  LevelUpPopupParameter(int before, int after, std::function<void()> onCloseAction)
      : LevelBefore(before), LevelAfter(after), onClose(std::move(onCloseAction)) {}

  int LevelBefore;
  int LevelAfter;
  // May be empty, in which case closing does nothing more.
  std::function<void()> onClose;
};

class ShowLevelUpPopupSignal : public Engine::Signal<LevelUpPopupParameter> {};

// What the hero has got for the levels that it has gained, and how much stronger they make it.
class LevelUpPopup final : public PopupWith<LevelUpPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "LevelUpPopup";

  // Overridden so that a click and any other call of Hide both run the closing action.
  void Hide() override;
  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<LevelUpPopupParameter>& parameter) override;
  // Writes only the soul and blood labels; the player's balance isn't touched.
  void ShowRewards(int fromLevel, int toLevel);
  void ShowStats(int fromLevel, int toLevel);

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  // Set anew at each showing and emptied by Hide, so it runs at most once per showing.
  std::function<void()> onClose;

  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> lb_soul;
  Engine::Ref<Engine::Label> lb_blood;
  Engine::Ref<Engine::Label> lb_attackBefore;
  Engine::Ref<Engine::Label> lb_attackAfter;
  Engine::Ref<Engine::Label> lb_defBefore;
  Engine::Ref<Engine::Label> lb_defAfter;
  Engine::Ref<Engine::Label> lb_hpBefore;
  Engine::Ref<Engine::Label> lb_hpAfter;
  Engine::Ref<Engine::Button> btn_click;
};

class LevelUpPopupMediator final : public Engine::Mediator<LevelUpPopup> {};

class ShowLevelUpPopupCmd final : public ShowPopupCmd<LevelUpPopup> {
 public:
  ShowLevelUpPopupCmd();
};
