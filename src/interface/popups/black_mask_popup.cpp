/*
 * Runs fades on one tween that serves again for the next call, and reports the end through a
 * handler that removes itself.
 */
#include "interface/popups/black_mask_popup.h"

#include "engine/scene/field_list.h"
#include "interface/layout/asset_paths.h"

// Show(1, 0, 1, false, next) darkens and leaves the mask up when next is called; Show(1, 1, 0,
// true, nullptr) clears and then hides it.
void BlackMaskPopup::Show(float duration, float fromAlpha, float toAlpha, bool disableWhenFinish,
                          std::function<void()> onFinishAction) {
  Object().SetActive(true);
  tween->duration = duration;
  tween->from = fromAlpha;
  tween->to = toAlpha;
  tween->ResetToBeginning();
  // Drops the handler of a fade still going on, or its action would run at the end of this one.
  tween->finished.Clear();
  tween->finished.Subscribe([this, disableWhenFinish, onFinishAction = std::move(onFinishAction)] {
    tween->finished.Clear();
    if (disableWhenFinish) Hide();
    // Last, because it may begin the next fade.
    if (onFinishAction) onFinishAction();
  });
  tween->PlayForward();
}

void BlackMaskPopup::Fields(Engine::FieldList& fields) { fields.Part("tween", tween); }

void BlackMaskPopupMediator::OnRegister() {
  Listen(hideBlackMaskPopupSignal, [this] { view->Hide(); });
}

ShowBlackMaskPopupCmd::ShowBlackMaskPopupCmd()
    : ShowPopupCmd(AssetPaths::BLACK_MASK_POPUP, CameraGroup::UI_2) {}
