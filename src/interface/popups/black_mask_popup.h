#pragma once

#include "engine/context/mediator.h"
#include "engine/ui/motion/tween.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

class ShowBlackMaskPopupSignal : public Engine::Signal<> {};
class HideBlackMaskPopupSignal : public Engine::Signal<> {};

// Darkens the whole screen, and keeps touches from what lies below.
class BlackMaskPopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "BlackMaskPopup";

  // Fades, then calls, if there is something to call. A mask that ends invisible should hide when it has
  // finished. Takes the place of a fade that is still going on.
  void Show(float duration, float fromAlpha, float toAlpha, bool disableWhenFinish,
            std::function<void()> onFinishAction);

  bool EnableBack() const override { return false; }

  void Fields(Engine::FieldList& fields) override;

 private:
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override {}

  Engine::Ref<Engine::AlphaTween> tween;
};

class BlackMaskPopupMediator final : public Engine::Mediator<BlackMaskPopup> {
 public:
  void Inject(Engine::Injector& inject) override { inject(hideBlackMaskPopupSignal); }
  void OnRegister() override;

 private:
  std::shared_ptr<HideBlackMaskPopupSignal> hideBlackMaskPopupSignal;
};

class ShowBlackMaskPopupCmd final : public ShowPopupCmd<BlackMaskPopup> {
 public:
  ShowBlackMaskPopupCmd();
};
