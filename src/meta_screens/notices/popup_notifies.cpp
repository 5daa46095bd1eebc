/*
 * Decides whether one of three popups is due, and opens it. IsNotify asks state that is kept
 * elsewhere, and Process sends the popup's signal with onContinue as the action for its end, so
 * what follows waits until the player is done. Where that state would go on asking, OnShow resets
 * it.
 */
#include "meta_screens/notices/popup_notifies.h"

#include "engine/context/context.h"
#include "game_data/profile/main_character_data.h"
#include "interface/scenes/global_data.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"
#include "meta_screens/notices/ask_for_feedback_trigger_logic.h"
#include "meta_screens/notices/change_display_name_popup.h"
#include "meta_screens/notices/level_up_popup.h"

namespace {

// Returned by reference, so that Clear in OnShow reaches the shared record. On a copy it would
// leave the level-up pending.
LevelUpCacheData& PendingLevelUp(Engine::Context& context) {
  return context.injectionBinder.Get<GlobalData>()->LevelUpCacheData();
}

}  // namespace

void ChangeDisplayNamePopupNotify::Process(Engine::Context& context, std::function<void()> onContinue,
                                           std::function<void()>) const {
  context.injectionBinder.Get<ShowChangeDisplayNamePopupSignal>()->Dispatch(
      ShowChangeDisplayNameParameter(std::move(onContinue)));
}

bool ChangeDisplayNamePopupNotify::IsNotify(Engine::Context& context) const {
  // Any other name ends the asking, so there is nothing for this one to reset.
  return context.injectionBinder.Get<MainCharacterData>()->GetDisplayName() == "Guest";
}

void LevelUpPopupNotify::Process(Engine::Context& context, std::function<void()> onContinue,
                                 std::function<void()>) const {
  const LevelUpCacheData& levelUp = PendingLevelUp(context);
  // The levels go into the parameter as plain ints, so clearing the record later doesn't change
  // what the popup shows.
  context.injectionBinder.Get<ShowLevelUpPopupSignal>()->Dispatch(
      {levelUp.lvBefore, levelUp.lvAfter, std::move(onContinue)});
}

bool LevelUpPopupNotify::IsNotify(Engine::Context& context) const {
  return PendingLevelUp(context).IsLevelUp();
}

// Process reads the same record, so this must not run before it.
void LevelUpPopupNotify::OnShow(Engine::Context& context) const { PendingLevelUp(context).Clear(); }

void AskForFeedbackPopupNotify::Process(Engine::Context& context, std::function<void()> onContinue,
                                        std::function<void()>) const {
  context.injectionBinder.Get<ShowAskForFeedbackPopupSignal>()->Dispatch(
      ShowAskForFeedbackPopupParameter(std::move(onContinue)));
}

bool AskForFeedbackPopupNotify::IsNotify(Engine::Context& context) const {
  return context.injectionBinder.Get<AskForFeedbackTriggerLogic>()->IsTrigger();
}

void AskForFeedbackPopupNotify::OnShow(Engine::Context& context) const {
  // Without this the trigger would stay set and the popup would be due again at once. Afterwards
  // it takes another 900 seconds of play or another beaten boss.
  context.injectionBinder.Get<AskForFeedbackTriggerLogic>()->Reset();
}
