/*
 * Asks for a name, checks its length and hands it on. Each showing starts with a random proposal,
 * which the player can roll again or type over. Click is where the name is tested: one that
 * doesn't fit brings a tooltip, one that fits closes the popup and goes out by
 * ChangeDisplayNameSignal. ChangeDisplayNameCmd writes a name into the profile.
 */
#include "meta_screens/notices/change_display_name_popup.h"

#include <random>

#include "engine/core/utf8.h"
#include "engine/scene/field_list.h"
#include "game_data/config/characters/random_display_name_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/format_text.h"
#include "interface/texts/localization_text.h"

namespace {

// Both bounds are allowed: lengths 3 and 12 pass, 2 and 13 don't.
constexpr int SHORTEST = 3;
constexpr int LONGEST = 12;

// Serves the hint and the refusal alike, so both name the bounds that Click tests. The format gets
// the shortest first.
std::string LengthText(const std::string& format) { return FormatText(format, SHORTEST, LONGEST); }

}  // namespace

void ChangeDisplayNamePopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(configManager);
  inject(showTooltipPopupSignal);
  inject(changeDisplayNameSignal);
}

void ChangeDisplayNamePopup::Fields(Engine::FieldList& fields) {
  fields.Part("input", input);
  fields.Part("nameArray", nameArray);
  fields.Part("btn_dice", btn_dice);
  fields.Part("btn_confirm", btn_confirm);
}

void ChangeDisplayNamePopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_dice->click.Subscribe([this] { RandomName(); });
  btn_confirm->click.Subscribe([this] { Click(); });
}

void ChangeDisplayNamePopup::OnShowPopup(const std::shared_ptr<ShowChangeDisplayNameParameter>& shown) {
  parameter = shown;
  nameArray->text = LengthText(LocalizationText::CHANGE_DISPLAYNAME_LENGHT_FORMAT());
  // This covers only the upper bound; a name that is too short is caught in Click.
  input->characterLimit = LONGEST;
  RandomName();
}

void ChangeDisplayNamePopup::RandomName() {
  const auto& firstNames =
      configManager->GetConfig<JsonConfig::Model::RandomDisplayNameConfig>().GetFirstNames();
  // With no names, size() - 1 would wrap round to a huge index, as the type has no sign. The input
  // then keeps its text.
  if (firstNames.empty()) return;
  // Not the game's own chance, which is the same for all players of a week.
  std::random_device chance;
  // Both ends of the range can come up, hence the - 1: five names give the indexes 0 to 4. Index 2
  // with the number 7 proposes the third name followed by 7.
  const std::size_t name = std::uniform_int_distribution<std::size_t>(0, firstNames.size() - 1)(chance);
  const int number = std::uniform_int_distribution(1, 99)(chance);
  input->SetValue(firstNames[name] + std::to_string(number));
}

void ChangeDisplayNamePopup::Click() {
  // Copied before Hide, so closing the popup can't alter what is sent.
  const std::string name = input->Value();
  // Counted in UTF-16 units, not bytes: é is one, though it takes two bytes in UTF-8, and most
  // emoji are two.
  const int length = Engine::Utf16Length(name);
  if (length < SHORTEST || length > LONGEST) {
    // Leaves before Hide, so the popup stays open for another try.
    return showTooltipPopupSignal->Dispatch(
        {LengthText(LocalizationText::NAME_LENGHT_INVALID_FORMAT()), false});
  }
  Hide();
  std::exchange(parameter, nullptr)->OnHide();
  changeDisplayNameSignal->Dispatch(name);
}

ShowChangeDisplayNamePopupCmd::ShowChangeDisplayNamePopupCmd()
    : ShowPopupCmd(AssetPaths::CHANGE_DISPLAY_NAME_POPUP, CameraGroup::UI_2) {}

void ChangeDisplayNameCmd::Inject(Engine::Injector& inject) {
  inject(displayName);
  inject(mainCharacterData);
}

void ChangeDisplayNameCmd::Execute() { mainCharacterData->SetDisplayName(displayName); }
