/*
 * Fills in the defeat, moves its animation along with the clock and answers the buttons. Show sets
 * the time back to 0 and draws that state at once; Update goes on from there until the animation
 * is finished, and then does nothing more. What a button starts is left to the resurrect signal or
 * to leaveDungeonLogic, with callbacks for what the popup has to do itself.
 */
#include "battle_ui/outcome/dungeon_lose_popup.h"

#include "battle_ui/interludes/interlude.h"
#include "battle_ui/outcome/leave_dungeon_logic.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "foundation/time/time_utils.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "interface/texts/localization_text.h"

void DungeonLosePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(dungeonId);
  inject(leaveDungeonLogic);
  inject(resurrectSignal);
  inject(mainCharacterData);
}

void DungeonLosePopup::Fields(Engine::FieldList& fields) {
  fields.Part("mask", mask);
  fields("tweenMaskDuration", tweenMaskDuration);
  fields("tweenMaskMaxAlpha", tweenMaskMaxAlpha);
  fields("maskAnimation", maskAnimation);
  fields.Part("lb_text", lb_text);
  fields("tweenTextDuration", tweenTextDuration);
  fields("textStartPositionX", textStartPositionX);
  fields("textShadowX", textShadowX);
  fields("positionTweenDuration", positionTweenDuration);
  fields("shadowTweenDuration", shadowTweenDuration);
  fields("textAnimation", textAnimation);
  fields.Part("lb_time", lb_time);
  fields.Part("lb_touch", lb_touch);
  fields.Part("table_button", table_button);
  fields.Part("resurrect", resurrect);
  fields.Part("btn_retry", btn_retry);
  fields.Part("btn_exit", btn_exit);
}

void DungeonLosePopup::OnCreated() {
  AbsPopup::OnCreated();
  resurrect->click.Subscribe([this] { Resurrect(); });
  btn_retry->Object().Require<Engine::Button>().click.Subscribe([this] { Retry(); });
  btn_exit->Object().Require<Engine::Button>().click.Subscribe([this] { Exit(); });
}

void DungeonLosePopup::Show(bool resurrectable) {
  HandOver();
  Object().SetActive(true);
  lb_text->text = LocalizationText::YOU_DIED();
  lb_time->text = TimeUtils::TimeToString(DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds());
  lb_touch->Object().SetActive(false);
  resurrect->Object().SetActive(resurrectable);
  btn_retry->Object().SetActive(!resurrectable);
  btn_retry->SetHighLight(true);
  btn_exit->SetHighLight(false);
  // Comes after the buttons are switched on and off, so that the table is arranged for those that
  // are shown.
  table_button->Reposition();

  time = 0;
  IsFinish = false;
  // Drawn here for time 0, so that the end of an earlier show isn't seen until the next Update.
  ShowMask();
  ShowText();
}

// ---- the animation ----

void DungeonLosePopup::Update() {
  if (IsFinish) return;
  time += Engine::Clock::Current().DeltaTime();
  ShowMask();
  ShowText();
  // With the default durations it ends on the first frame after 0.5 seconds. The position and
  // shadow durations must fit into this span, as nothing is drawn afterwards.
  IsFinish = time > std::max(tweenMaskDuration, tweenTextDuration);
  lb_touch->Object().SetActive(IsFinish);
}

void DungeonLosePopup::ShowMask() const {
  // By default, after 0.1 of 0.4 seconds the curve gives 0.25, which makes an alpha of 0.15. The
  // cap at 1 holds the last frame at the full 0.6.
  mask->color.a = maskAnimation.Evaluate(std::min(time / tweenMaskDuration, 1.0f)) * tweenMaskMaxAlpha;
}

void DungeonLosePopup::ShowText() const {
  constexpr float SHADOW_ALPHA = 0.7f;
  const float shadow = std::min(time / shadowTweenDuration, 1.0f);
  // The shadow closes in while it grows darker, so the distance reads the curve backwards. Halfway
  // through, the defaults give a distance of 12.5 and an alpha of 0.35.
  lb_text->effectDistance = {textAnimation.Evaluate(1 - shadow) * textShadowX, 0};
  lb_text->effectColor.a = textAnimation.Evaluate(shadow) * SHADOW_ALPHA;

  const float way = std::min(time / positionTweenDuration, 1.0f);
  // A curve may swing beyond 0 and 1. The alpha is clamped for that, while the position may
  // overshoot its end at x = 0.
  lb_text->color.a = std::clamp(textAnimation.Evaluate(way), 0.0f, 1.0f);
  glm::vec3 position = lb_text->Object().transform.LocalPosition();
  position.x = textAnimation.Evaluate(1 - way) * textStartPositionX;
  lb_text->Object().transform.SetLocalPosition(position);
}

// ---- what the player does ----

void DungeonLosePopup::Resurrect() {
  // The popup may be gone when the answer comes, so it is held by a Ref and tested. The battle
  // screen, which the defeat turned off, comes back in either case.
  resurrectSignal->Dispatch([self = Engine::Ref(*this)] {
    if (self) self->Hide();
    Interlude::ShowBattleScreen(true);
  });
}

void DungeonLosePopup::Retry() {
  leaveDungeonLogic->Retry([this] {
    // A retry counts as one more try, which leaving doesn't.
    mainCharacterData->WorldMapData().AddTryCount(dungeonId);
    AddPlayTime();
    Hide();
  });
}

void DungeonLosePopup::Exit() {
  leaveDungeonLogic->Exit([this] { AddPlayTime(); });
}

void DungeonLosePopup::AddPlayTime() const {
  // The timer gives the seconds of the whole run, so this belongs only where the run is given up.
  // Adding them at a resurrection too would count them twice.
  mainCharacterData->WorldMapData().AddPlayTime(
      dungeonId, DungeonTimerSystem::Of((*Logic::instance)->World()).WholeSeconds());
}
