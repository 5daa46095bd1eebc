/*
 * Keeps the listed popups, newest last, and the way back between full-screen ones. Popups report
 * to it: ShowPopup adds, DisablePopup removes, and a popup hidden from here reports back through
 * its OnDisabled. The rules and the way back are keyed by type, not by object.
 */
#include "interface/popups/popup_manager.h"

#include "engine/context/context.h"
#include "interface/popups/abs_popup.h"
#include "interface/scenes/global_data.h"

void PopupManager::Inject(Engine::Injector& inject) { inject(globalData); }

void PopupManager::ShowPopup(AbsPopup& absPopup, bool addToListShow) {
  // Comes before the newcomer is added, or HideAll would hide that too.
  if (fullScreenPopup.contains(absPopup.Type().info)) OpenFullScreen(absPopup);
  if (!addToListShow) return;
  std::erase(listPopupShow, Engine::Ref(absPopup));  // shown again, it comes to the front
  listPopupShow.emplace_back(absPopup);
}

void PopupManager::OpenFullScreen(AbsPopup& popup) {
  const PopupType type = popup.Type().info;
  // A screen opened again while it is the current one keeps its way back, which would otherwise
  // lead to itself.
  if (!curPopup || curPopup->Type().info != type) openedFrom[type] = curPopup;
  curPopup = popup;
  HideAll();
}

// Who is hidden leaves the list, and may take others along.
void PopupManager::HideAll() {
  // Runs backwards and checks the size anew, because one Hide can remove several: if hiding index
  // 2 of three takes 1 along, one entry is left, so index 1 is skipped and 0 is hidden next.
  for (std::size_t i = listPopupShow.size(); i-- > 0;) {
    if (i < listPopupShow.size() && listPopupShow[i]) listPopupShow[i]->Hide();
  }
  listPopupShow.clear();
}

void PopupManager::BackPopup(const AbsPopup& currentPopup) {
  const PopupType type = currentPopup.Type().info;
  Engine::InjectionBinder& binder = globalData->GetLastestContext().injectionBinder;
  // Takes the way back out of the map, so that it serves once.
  if (const Engine::Ref<AbsPopup> previous = std::exchange(openedFrom[type], nullptr)) {
    const auto rule = backData.find({type, previous->Type().info});
    if (rule != backData.end()) {
      // It comes back without being opened again. What the screen had opened goes with it.
      curPopup = previous;
      HideAll();
      return rule->second(binder);
    }
  }
  // Reached when there is no previous screen or no rule for the pair. Without a rule here either,
  // nothing more is shown.
  const auto rule = autoBackData.find(type);
  if (rule != autoBackData.end()) rule->second(binder);
}

void PopupManager::DisablePopup(AbsPopup& absPopup, bool showAnotherPopup) {
  // A popup that isn't in the list, such as one shown with addToListShow false, goes without the
  // event.
  if (std::erase(listPopupShow, Engine::Ref(absPopup)) > 0) onHidePopup.Raise(absPopup, showAnotherPopup);
}

void PopupManager::DestroyPopup(const AbsPopup& absPopup) {
  openedFrom.erase(absPopup.Type().info);
  curPopup = nullptr;
}

void PopupManager::ExecuteBack() {
  // A screen to which back has led is shown without being in the list.
  const Engine::Ref<AbsPopup> lastest = listPopupShow.empty() ? curPopup : listPopupShow.back();
  // The newest one alone decides: if it is inactive or refuses, older popups aren't asked.
  if (!lastest || !lastest->Object().IsActive() || !lastest->EnableBack()) return onUnansweredBack.Raise();
  lastest->ExecuteBack();
}

bool PopupManager::IsLastestPopup(const AbsPopup& popup) const {
  return !listPopupShow.empty() && listPopupShow.back().Get() == &popup;
}

bool PopupManager::IsShown(PopupType type) const {
  return std::any_of(listPopupShow.begin(), listPopupShow.end(),
                     [&](const auto& popup) { return popup && popup->Type().info == type; });
}
