/*
 * Declares the steps from asking for a name to keeping it. The parameter brings an action for when
 * the popup is done, the popup sends the chosen name by signal, and the command puts a name into
 * MainCharacterData.
 */
#pragma once

#include <functional>

#include "engine/context/mediator.h"
#include "engine/context/signal.h"
#include "engine/ui/controls/text_input.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"
#include "interface/popups/show_tooltip_popup_signal.h"

class ConfigManager;
class MainCharacterData;

class ShowChangeDisplayNameParameter final : public AbsShowPopupParameter {
 public:
  // Taken by value and moved, so a temporary action is handed over without a copy.
  explicit ShowChangeDisplayNameParameter(std::function<void()> onHide) : OnHide(std::move(onHide)) {}

  // Click calls this without testing it, and an empty std::function throws when called, so always
  // pass a real action.
  std::function<void()> OnHide;
};

class ShowChangeDisplayNamePopupSignal : public Engine::Signal<ShowChangeDisplayNameParameter> {};

// Gives the hero a name, which the next save keeps.
class ChangeDisplayNameSignal : public Engine::Signal<std::string> {};

// Asks what the hero is called, and proposes a name. It goes only with a name that fits.
class ChangeDisplayNamePopup final : public PopupWith<ShowChangeDisplayNameParameter> {
 public:
  static constexpr std::string_view TypeName = "ChangeDisplayNamePopup";

  // Back is refused and no button merely closes, which leaves btn_confirm with a fitting name as
  // the way out.
  bool EnableBack() const override { return false; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void OnShowPopup(const std::shared_ptr<ShowChangeDisplayNameParameter>& shown) override;
  // Replaces whatever the input holds, including what the player has typed. Run at each showing
  // and by btn_dice.
  void RandomName();
  void Click();

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  std::shared_ptr<ChangeDisplayNameSignal> changeDisplayNameSignal;
  // Held from OnShowPopup until Click takes it out to call OnHide.
  std::shared_ptr<ShowChangeDisplayNameParameter> parameter;

  Engine::Ref<Engine::TextInput> input;
  Engine::Ref<Engine::Label> nameArray;  // how long a name may be
  Engine::Ref<Engine::Button> btn_dice;
  Engine::Ref<Engine::Button> btn_confirm;
};

class ChangeDisplayNamePopupMediator final : public Engine::Mediator<ChangeDisplayNamePopup> {};

class ShowChangeDisplayNamePopupCmd final : public ShowPopupCmd<ChangeDisplayNamePopup> {
 public:
  ShowChangeDisplayNamePopupCmd();
};

// Passes the injected name on without looking at its length, so whoever sends one must have
// checked it, as the popup does.
class ChangeDisplayNameCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::string displayName;
  std::shared_ptr<MainCharacterData> mainCharacterData;
};
