/*
 * Declares the title popup and the two signals by which it tells the player's choice. The popup
 * only dispatches them; what a new or continued game involves is bound elsewhere, in the title
 * context.
 */
#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "game_data/profile/save_and_load_controller.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/show_setting_popup_signal.h"
#include "interface/popups/show_tooltip_popup_signal.h"

// Neither carries data; the type alone tells them apart, both when they are injected and when they
// are bound to commands.
class CreateNewGameSignal : public Engine::Signal<> {};
class ContinueGameSignal : public Engine::Signal<> {};

// Asks for a first tap, then offers what can be done: a new game only where there is none to continue.
class TitleSceneView final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "TitleSceneView";

  bool EnableBack() const override { return false; }
  void ShowButton();

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;

 private:
  // There is no parameter to read, so the set-up is done in OnStarted instead.
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override {}
  // Both games go through here, so that they share the guard against a second tap and the way back
  // after a failure.
  void Play(const Engine::Signal<>& game);

  std::shared_ptr<CreateNewGameSignal> createNewGameSignal;
  std::shared_ptr<ContinueGameSignal> continueGameSignal;
  std::shared_ptr<ShowSettingPopupSignal> showSettingPopupSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;

  // Fields ties these parts to their names in the layout; OnStarted relies on them being set.
  Engine::Ref<Engine::Label> tapToPlay;
  Engine::Ref<Engine::Button> btn_click;  // the whole screen
  Engine::Ref<Engine::SceneObject> wg_button;
  Engine::Ref<Engine::Button> btn_newGame;
  Engine::Ref<Engine::Button> btn_continue;
  Engine::Ref<Engine::Button> btn_setting;
  Engine::Ref<Engine::Button> btn_credit;
  Engine::Ref<Engine::Table> table_button;

  // Seconds, from 0 to just below 2.
  float elapsed = 0;  // within the pulse of tapToPlay
};

class TitleSceneMediator final : public Engine::Mediator<TitleSceneView> {};
