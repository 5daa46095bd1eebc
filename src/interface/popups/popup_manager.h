#pragma once

#include <map>
#include <set>
#include <typeindex>
#include <vector>

#include "engine/context/injection_binder.h"
#include "engine/core/event.h"
#include "engine/scene/ref.h"

class AbsPopup;
class GlobalData;

// Knows which popups are shown, and the way back between the full-screen ones.
class PopupManager {
 public:
  void Inject(Engine::Injector& inject);

  // The rules. A signal that shows a screen is dispatched in the latest context.

  // Opening a P hides all shown popups.
  template <class P>
  void AddFullScreen() {
    fullScreenPopup.insert(typeid(P));
  }
  // Back leads from a P to what S shows ...
  template <class P, class S>
  void AddAutoBack() {
    autoBackData[typeid(P)] = &Dispatch<S>;
  }
  // ... unless it was opened from a Previous: then to that one, which S shows.
  template <class P, class Previous, class S>
  void AddBack() {
    backData[{typeid(P), typeid(Previous)}] = &Dispatch<S>;
  }

  // Told by the popups.
  void ShowPopup(AbsPopup& absPopup, bool addToListShow);
  void BackPopup(const AbsPopup& currentPopup);
  void DisablePopup(AbsPopup& absPopup, bool showAnotherPopup);
  void DestroyPopup(const AbsPopup& absPopup);

  // The device's back key was pressed.
  void ExecuteBack();
  Engine::Event<> onUnansweredBack;  // no popup does anything then

  // What is shown.
  bool IsLastestPopup(const AbsPopup& popup) const;
  template <class P>
  bool IsShowPopup() const {
    return IsShown(typeid(P));
  }
  bool HasPopupShow() const { return !listPopupShow.empty(); }

  // With whether another popup takes its place.
  Engine::Event<AbsPopup&, bool> onHidePopup;

 private:
  using PopupType = std::type_index;
  using ShowScreen = void (*)(Engine::InjectionBinder& binder);

  template <class S>
  static void Dispatch(Engine::InjectionBinder& binder) {
    binder.Get<S>()->Dispatch();
  }

  void OpenFullScreen(AbsPopup& popup);
  void HideAll();
  bool IsShown(PopupType type) const;

  std::shared_ptr<GlobalData> globalData;

  std::set<PopupType> fullScreenPopup;
  std::map<PopupType, ShowScreen> autoBackData;
  std::map<std::pair<PopupType, PopupType>, ShowScreen> backData;

  std::vector<Engine::Ref<AbsPopup>> listPopupShow;       // oldest first
  Engine::Ref<AbsPopup> curPopup;                         // the full-screen one
  std::map<PopupType, Engine::Ref<AbsPopup>> openedFrom;  // of full-screen ones
};
