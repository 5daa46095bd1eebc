/*
 * Tells the player in a tooltip what went wrong with a save. TellPlayer returns at once and leaves
 * a coroutine on the global loop, which waits until the scene loader is idle and then dispatches
 * the text through the latest scene context.
 */
#include "app_shell/contexts/save_trouble_notice.h"

#include "app_shell/contexts/entry_context_injection_name.h"
#include "app_shell/contexts/global_data.h"
#include "app_shell/contexts/scene_loader.h"
#include "app_shell/ui/localization_text.h"
#include "app_shell/ui/popups/show_tooltip_popup_signal.h"
#include "engine/context/context.h"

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
  // A value outside the three cases gives an empty text.
  return {};
}

// A game that is continued leaves the title at once, and the title's tooltips with it.
Engine::Task ShowNotice(SaveTrouble trouble) {
  auto& shared = Engine::InjectionBinder::CrossContext();
  // A frame passes before the first look at the loader, so a load that begins right after the call
  // is waited for too.
  do {
    co_await Engine::NextFrame();
  } while (shared.Get<SceneLoader>()->IsLoading());
  // Fetched after the wait, as a context taken earlier could belong to the scene that is being
  // left.
  auto& scene = shared.Get<GlobalData>()->GetLastestContext();
  scene.injectionBinder.Get<ShowTooltipPopupSignal>()->Dispatch({TextOf(trouble), false});
}

}  // namespace

void TellPlayer(SaveTrouble trouble) {
  const auto gameLoop =
      Engine::InjectionBinder::CrossContext().Get<GameLoop>(EntryContextInjectionName::GameLoop);
  gameLoop->Timing()->Start(ShowNotice(trouble));
}
