/*
 * Declares the popup that takes a gift code, and the signals and commands around it. The popup
 * only passes the text on in a UseGiftCodeSignal and doesn't judge it. Success is told by a signal
 * of its own, so the popup needs no answer from its call.
 */
#pragma once

#include "engine/context/signal.h"
#include "engine/ui/controls/text_input.h"
#include "interface/popups/abs_popup.h"
#include "interface/popups/abs_show_popup_cmd.h"

// Dispatched by the gift code row of the settings.
class ShowGiftCodePopupSignal : public Engine::Signal<> {};

// Carries the code.
class UseGiftCodeSignal : public Engine::Signal<std::string> {};
// Carries neither the code nor a reward, just the fact.
class OnUseGiftCodeSuccessSignal : public Engine::Signal<> {};

// Takes a code from the player.
class GiftCodePopup final : public PopupWith<EmptyShowPopupParameter> {
 public:
  static constexpr std::string_view TypeName = "GiftCodePopup";

  bool EnableBack() const override { return true; }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  // Clears what was typed the last time, as the field would otherwise still hold it when the popup
  // is shown again.
  void OnShowPopup(const std::shared_ptr<EmptyShowPopupParameter>&) override { InputField->SetValue(""); }
  void Claim() const;

  std::shared_ptr<UseGiftCodeSignal> useGiftCodeSignal;

  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::Button> btn_mask;
  Engine::Ref<Engine::Button> btn_claim;
  Engine::Ref<Engine::TextInput> InputField;
};

class ShowGiftCodePopupCmd final : public ShowPopupCmd<GiftCodePopup> {
 public:
  ShowGiftCodePopupCmd();
};

// There are no codes yet: it accepts every text and grants nothing.
class UseGiftCodeCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(onUseGiftCodeSuccessSignal); }
  void Execute() override { onUseGiftCodeSuccessSignal->Dispatch(); }

 private:
  std::shared_ptr<OnUseGiftCodeSuccessSignal> onUseGiftCodeSuccessSignal;
};
