/*
 * Adds Blood to the hero's balance, and runs payments in Blood or Soul. A payment reads the
 * balance straight from the hero's data but takes the price through a consume signal. Both
 * commands end with a save, and a payment does so even when it was refused.
 */
#include "game_data/rewards/currency_commands.h"

#include "game_data/profile/save_and_load_controller.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "interface/texts/localization_text.h"

void AddBloodCmd::Inject(Engine::Injector& inject) {
  // The base fills value, source and mainCharacterData, which Execute needs.
  BalanceCmd::Inject(inject);
  inject(saveAndLoadController);
}

void AddBloodCmd::Execute() {
  mainCharacterData->AddBlood(value, source);
  saveAndLoadController->Save();
}

void CheckAndConsumeResourcesCmd::Inject(Engine::Injector& inject) {
  inject(parameter);
  inject(mainCharacterData);
  inject(consumeBloodSignal);
  inject(consumeSoulSignal);
  inject(showTooltipPopupSignal);
  inject(saveAndLoadController);
}

void CheckAndConsumeResourcesCmd::Execute() {
  if (HasEnough()) {
    Consume();
    // Success must hold a callable: an empty std::function throws here, after the price was
    // dispatched and before the save.
    parameter.Success();
  } else {
    ShowShortage();
  }
  saveAndLoadController->Save();
}

// A balance equal to the price is enough: 100 pays for 100. Any type other than Blood is checked,
// and later taken, as Soul.
bool CheckAndConsumeResourcesCmd::HasEnough() const {
  const bool inBlood = parameter.Type == ResourcesType::Blood;
  return (inBlood ? mainCharacterData->GetBlood() : mainCharacterData->GetSoul()) >= parameter.Val;
}

void CheckAndConsumeResourcesCmd::Consume() const {
  if (parameter.Type == ResourcesType::Blood) {
    consumeBloodSignal->Dispatch(parameter.Val, parameter.Reason);
  } else {
    consumeSoulSignal->Dispatch(parameter.Val, parameter.Reason);
  }
}

void CheckAndConsumeResourcesCmd::ShowShortage() const {
  showTooltipPopupSignal->Dispatch({parameter.Type == ResourcesType::Blood
                                        ? LocalizationText::NOT_ENOUGH_BLOOD()
                                        : LocalizationText::NOT_ENOUGH_RESOURCES(),
                                    false});
}
