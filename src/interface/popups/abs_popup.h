#pragma once

#include "engine/context/view.h"
#include "engine/scene/scene_object.h"
#include "interface/popups/abs_show_popup_parameter.h"

class PopupManager;

// A view that comes and goes: a box, a notice or a whole screen. Hidden, it stays in its scene for the next
// time.
class AbsPopup : public Engine::View {
 public:
  virtual void Hide();
  // For its back button: also shows the screen before, where there is a way back.
  virtual void BackPopup();

  // Whether the device's back key closes it while it is the popup shown last, and how.
  virtual bool EnableBack() const = 0;
  virtual void ExecuteBack() { BackPopup(); }

  // Whether it counts among the shown popups, which a full-screen one hides.
  virtual bool AddToListShow() const { return true; }

  // Whoever overrides one of these calls it first.
  void Inject(Engine::Injector& inject) override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 protected:
  // Makes it known to the popup manager, as soon as its context has given it one.
  void HandOver();

 private:
  void ComeToFront();

  std::shared_ptr<PopupManager> popupManager;
};

// A popup that shows what a P says.
template <std::derived_from<AbsShowPopupParameter> P>
class PopupWith : public AbsPopup {
 public:
  using Parameter = P;

  void ShowPopup(const std::shared_ptr<P>& parameter) {
    // First of all: a full-screen popup that is shown already is hidden by its own hand-over.
    HandOver();
    Object().SetActive(true);
    OnShowPopup(parameter);
  }

 protected:
  virtual void OnShowPopup(const std::shared_ptr<P>& parameter) = 0;  // it is active already
};
