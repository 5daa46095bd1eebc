/*
 * Runs the bar with the hero's name, level, progress and currencies. It reads the hero's data
 * again on every update, so no signal is needed when something changes, and UpdateData should stay
 * cheap. The back button only raises onBack; where it leads is up to the screen that owns the bar.
 */
#include "meta_screens/hero_display/user_resources_view.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/text/integer_extension.h"
#include "game_data/progress/exp_utilities.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

void UserResourcesView::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  inject(configManager);
  inject(showSettingPopupSignal);
  inject(showTooltipPopupSignal);
}

void UserResourcesView::Fields(Engine::FieldList& fields) {
  fields.Part("userInfoContainer", userInfoContainer);
  fields.Part("lb_name", lb_name);
  fields.Part("lb_level", lb_level);
  fields.Part("lb_progress", lb_progress);
  fields.Part("progress", progress);
  fields.Part("backContainer", backContainer);
  fields.Part("lb_back", lb_back);
  fields.Part("btn_back", btn_back);
  fields.Part("lb_blood", lb_blood);
  fields.Part("lb_soul", lb_soul);
  fields.Part("btn_buyBlood", btn_buyBlood);
  fields.Part("btn_buySoul", btn_buySoul);
  fields.Part("btn_setting", btn_setting);
}

void UserResourcesView::OnCreated() {
  View::OnCreated();
  // Keeps characters in a name that look like markup from being read as formatting.
  lb_name->hasMarkup = false;
  btn_back->click.Subscribe([this] { onBack.Raise(); });
  btn_setting->click.Subscribe([this] { showSettingPopupSignal->Dispatch(); });
  for (const auto& buy : {btn_buyBlood, btn_buySoul}) {
    buy->click.Subscribe([this] {
      showTooltipPopupSignal->Dispatch({LocalizationText::COMING_SOON(), false});
    });
  }
  // Only a default, which a screen can replace through SetTextBack once the view is created.
  SetTextBack(LocalizationText::BACK());
}

void UserResourcesView::EnableBackContainer() {
  // Nothing in this class switches back, so a bar changed this way keeps the back button.
  userInfoContainer->Object().SetActive(false);
  backContainer->Object().SetActive(true);
}

void UserResourcesView::UpdateData() {
  const MainCharacterData& hero = *mainCharacterData;
  // One number holds both the level and the progress: its fraction is the way to the next level.
  // At 12.25 the label shows 12 and the slider stands at 0.25.
  const int level = IntegerExtension::ToInt(hero.GetLevel());
  const float wayToNext = IntegerExtension::DecimalPart(hero.GetLevel());
  const bool isHighest = ExpUtilities::IsMaxLevel(*configManager, MiscExtension::CharacterId(hero), level);

  lb_name->text = hero.GetDisplayName();
  lb_level->text = fmt::format("{}{}", LocalizationText::LV, level);
  lb_blood->text = IntegerExtension::ToNumberQuantityFormat(hero.GetBlood());
  lb_soul->text = IntegerExtension::ToNumberQuantityFormat(hero.GetSoul());
  lb_progress->text =
      isHighest ? std::string(LocalizationText::LEVEL_MAX) : IntegerExtension::ToPercent(wayToNext);
  // At the highest level there is no next one, so the bar is full whatever the fraction says, to
  // match the text beside it.
  progress->SetValue(isHighest ? 1 : wayToNext);
}

// The prefab has to carry a UserResourcesView already, as Require looks it up and doesn't add it.
UserResourcesView& PrefabUtils::InstantiateUserResourcesView(Engine::SceneObject& parent) {
  return InstantiatePrefab(parent, AssetPaths::USER_RESOURCES_VIEW).Require<UserResourcesView>();
}
