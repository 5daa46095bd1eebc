/*
 * Declares the commands that change the hero's Blood and Soul. Four of them share a template that
 * receives an amount, a reason and the hero's data, so each Execute only picks the balance and the
 * direction. The payment command stands apart: it receives a whole parameter and decides whether
 * anything is taken at all.
 */
#pragma once

#include "engine/context/command.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/rewards/currency_signals.h"

class SaveAndLoadController;
class ShowTooltipPopupSignal;

// What changes one balance of the hero.
template <class Reason>
class BalanceCmd : public Engine::Command {
 public:
  // An override has to call this as well, or mainCharacterData stays null.
  void Inject(Engine::Injector& inject) override {
    inject(value);
    inject(source);
    inject(mainCharacterData);
  }

 protected:
  int value = 0;
  // The reason's type differs between adding and consuming, which is why it is a template
  // parameter.
  Reason source{};
  std::shared_ptr<MainCharacterData> mainCharacterData;
};

// The only balance command here that saves by itself, hence its own Inject.
class AddBloodCmd final : public BalanceCmd<AddReason> {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
};

// Makes no save call, so a caller that needs the new balance on disk has to see to the save.
class AddSoulCmd final : public BalanceCmd<AddReason> {
 public:
  void Execute() override { mainCharacterData->AddSoul(value, source); }
};

class ConsumeBloodCmd final : public BalanceCmd<ConsumeReason> {
 public:
  void Execute() override { mainCharacterData->ConsumeBlood(value, source); }
};

class ConsumeSoulCmd final : public BalanceCmd<ConsumeReason> {
 public:
  void Execute() override { mainCharacterData->ConsumeSoul(value, source); }
};

class CheckAndConsumeResourcesCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  bool HasEnough() const;
  void Consume() const;
  void ShowShortage() const;

  CheckAndConsumeResourcesParameter parameter;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConsumeBloodSignal> consumeBloodSignal;
  std::shared_ptr<ConsumeSoulSignal> consumeSoulSignal;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
};
