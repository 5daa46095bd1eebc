/*
 * Fills in name and level once and then follows the hero's health frame by frame. The hero may not
 * be there yet when the view starts, so Update tries until the run has one, and builds the tracker
 * then.
 */
#include "battle_ui/health/main_info_view.h"

#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"
#include "foundation/text/integer_extension.h"
#include "interface/texts/localization_text.h"

void MainInfoView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("lb_level", lb_level);
  fields.Part("lb_percen", lb_percen);
  fields.Part("sp_drop", sp_drop);
  fields.Part("tweenDrop", tweenDrop);
}

void MainInfoView::OnStarted() {
  View::OnStarted();
  lb_level->text =
      fmt::format("{}{}", LocalizationText::LV, IntegerExtension::ToInt(mainCharacterData->GetLevel()));
  // A name with square brackets in it, such as [b], is to be read as typed, not as a style.
  lb_name->hasMarkup = false;
  lb_name->text = mainCharacterData->GetDisplayName();
}

void MainInfoView::Update() {
  if (!trackHpLogic) {
    const Entity* const hero = *Logic::instance == nullptr ? nullptr : (*Logic::instance)->EntityToControl();
    if (hero == nullptr) return;
    trackHpLogic.emplace(lb_percen, tweenDrop, [bar = sp_drop](double health) {
      return bar->fillAmount = static_cast<float>(health);
    });
    trackHpLogic->Track(*hero);
  }
  trackHpLogic->TrackHp();
}
