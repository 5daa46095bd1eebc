/*
 * Runs the title screen in two steps. At first there is the pulsing label and the button for the
 * first tap; that tap hides the label and brings up the other buttons, where saved data decides
 * between a new game and the old one. Either choice goes through Play, which hides the buttons
 * before it dispatches and brings them back if that throws.
 */
#include "app_shell/title/title_scene_view.h"

#include <cmath>
#include <numbers>

#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "interface/texts/localization_text.h"

void TitleSceneView::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(createNewGameSignal);
  inject(continueGameSignal);
  inject(showSettingPopupSignal);
  inject(showTooltipPopupSignal);
  inject(saveAndLoadController);
}

void TitleSceneView::Fields(Engine::FieldList& fields) {
  fields.Part("tapToPlay", tapToPlay);
  fields.Part("btn_click", btn_click);
  fields.Part("wg_button", wg_button);
  fields.Part("btn_newGame", btn_newGame);
  fields.Part("btn_continue", btn_continue);
  fields.Part("btn_setting", btn_setting);
  fields.Part("btn_credit", btn_credit);
  fields.Part("table_button", table_button);
}

void TitleSceneView::OnStarted() {
  AbsPopup::OnStarted();
  btn_click->click.Subscribe([this] {
    tapToPlay->Object().SetActive(false);
    ShowButton();
  });
  btn_newGame->click.Subscribe([this] { Play(*createNewGameSignal); });
  btn_continue->click.Subscribe([this] { Play(*continueGameSignal); });
  btn_setting->click.Subscribe([this] { showSettingPopupSignal->Dispatch(); });
  btn_credit->click.Subscribe([this] {
    showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
  });
  wg_button->SetActive(false);
}

void TitleSceneView::ShowButton() {
  // Asked anew on each call, so that after a failed start the offer follows what is stored by
  // then.
  const bool canContinue = saveAndLoadController->HasUserData();
  wg_button->SetActive(true);
  btn_newGame->Object().SetActive(!canContinue);
  btn_continue->Object().SetActive(canContinue);
  // Comes after the switching, so that the table is laid out for the buttons now shown.
  table_button->Reposition();
}

void TitleSceneView::Play(const Engine::Signal<>& game) {
  // Two fingers can tap in one frame, but a game is begun once.
  wg_button->SetActive(false);
  try {
    game.Dispatch();
  } catch (...) {
    // A save that is beyond repair has been set aside, so this now offers a new game.
    ShowButton();
    // Passed on, so that whoever handled the click still learns of the failure.
    throw;
  }
}

void TitleSceneView::Update() {
  constexpr float minAlpha = 0.25f;
  constexpr float period = 2;
  constexpr double twoTimesPi = 2 * std::numbers::pi;
  // Wrapped at 2 seconds, where the sine repeats: the jump is not seen, and the float does not
  // lose precision during a long wait.
  elapsed = std::fmod(elapsed + Engine::Clock::Current().DeltaTime(), period);
  // 1.57 is about a quarter turn, so the pulse starts at its faintest: at 0 seconds the wave is
  // about 1 and alpha 0.25, at 1 second about -1 and alpha 1.
  const auto wave = static_cast<float>(std::sin(twoTimesPi * elapsed / period + 1.57));
  tapToPlay->color.a = 1 - (wave + 1) / 2 * (1 - minAlpha);
}
