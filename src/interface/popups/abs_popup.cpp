#include "interface/popups/abs_popup.h"

#include "engine/tasks/task_runner.h"
#include "foundation/scene/misc_extension.h"
#include "foundation/scene/panel_depth.h"
#include "interface/popups/popup_manager.h"

namespace {

// In the next frame, when all that it lies over, and all panels inside it, are there.
Engine::Task BringToFront(Engine::Ref<Engine::Panel> panel) {
  co_await Engine::NextFrame();
  Utils::ShowPanelWithNextDepth(panel.Get());
}

}  // namespace

void AbsPopup::Hide() { Object().SetActive(false); }

void AbsPopup::BackPopup() {
  Hide();
  popupManager->BackPopup(*this);
}

void AbsPopup::HandOver() {
  // Shown again, it may lie under another.
  if (Object().IsActive()) ComeToFront();
  MiscExtension::WaitUntilFinshRegister(*this, [this] { popupManager->ShowPopup(*this, AddToListShow()); });
}

void AbsPopup::Inject(Engine::Injector& inject) { inject(popupManager); }

void AbsPopup::OnEnabled() { ComeToFront(); }

void AbsPopup::ComeToFront() {
  if (Engine::Panel* const panel = Object().Find<Engine::Panel>()) {
    Engine::TaskRunner::Shared().Start(BringToFront(*panel));
  }
}

void AbsPopup::OnDisabled() {
  if (IsRegistered()) popupManager->DisablePopup(*this, false);
}

void AbsPopup::OnDestroyed() {
  if (IsRegistered()) popupManager->DestroyPopup(*this);
  View::OnDestroyed();
}
