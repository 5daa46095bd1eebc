/*
 * Turns a save problem into a tooltip. TellPlayer starts a task on the shared loop and returns at
 * once; the task waits out any scene change and then dispatches to the latest context.
 */
#include "app_shell/entry/save_trouble_notice.h"

#include "app_shell/loading/scene_loader.h"
#include "engine/context/context.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "interface/scenes/global_data.h"
#include "interface/texts/localization_text.h"

namespace {

std::string TextOf(SaveTrouble trouble) {
  switch (trouble) {
    case SaveTrouble::NotSaved:
      return LocalizationText::SAVE_FAILED();
    case SaveTrouble::BackupUsed:
      return LocalizationText::SAVE_BACKUP_USED();
    case SaveTrouble::SetAside:
      return LocalizationText::SAVE_SET_ASIDE();
  }
  return {};
}

// A game that is continued leaves the title at once, and the title's tooltips with it.
Engine::Task ShowNotice(SaveTrouble trouble) {
  auto& shared = Engine::InjectionBinder::CrossContext();
  do {
    // A frame passes before the first check, since the controller that reports trouble is bound
    // before the SceneLoader, and a change begun in this frame must count.
    co_await Engine::NextFrame();
  } while (shared.Get<SceneLoader>()->IsLoading());
  // Looked up after the wait, so that it is the new scene's context.
  auto& scene = shared.Get<GlobalData>()->GetLastestContext();
  scene.injectionBinder.Get<ShowTooltipPopupSignal>()->Dispatch({TextOf(trouble), false});
}

}  // namespace

void TellPlayer(SaveTrouble trouble) {
  const auto gameLoop =
      Engine::InjectionBinder::CrossContext().Get<GameLoop>(EntryContextInjectionName::GameLoop);
  gameLoop->Timing()->Start(ShowNotice(trouble));
}
