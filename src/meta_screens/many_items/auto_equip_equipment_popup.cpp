/*
 * Shows attack, defense and health before and after a change of equipment, and sends the change on
 * if the player accepts it. OnShowPopup keeps the parameter and writes the three pairs of numbers;
 * ClickAccept dispatches that same parameter. Closing by the button or the mask sends nothing.
 */
#include "meta_screens/many_items/auto_equip_equipment_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/text/integer_extension.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/hud_config.h"

namespace {

// Wraps the text in colour markup, so pieces of different colours can be joined in one label.
std::string InColorOf(HUDTextType type, const std::string& text) {
  return Engine::InColor(Utils::GetHudTextInfo(type).color, text);
}

}  // namespace

void AutoEquipEquipmentPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(autoEquipEquipmentSignal);
}

void AutoEquipEquipmentPopup::Fields(Engine::FieldList& fields) {
  fields.Part("lb_attack_before", lb_attack_before);
  fields.Part("lb_defense_before", lb_defense_before);
  fields.Part("lb_hp_before", lb_hp_before);
  fields.Part("lb_attack_after", lb_attack_after);
  fields.Part("lb_defense_after", lb_defense_after);
  fields.Part("lb_hp_after", lb_hp_after);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_ok", btn_ok);
  fields.Part("btn_mask", btn_mask);
}

void AutoEquipEquipmentPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_close->click.Subscribe([this] { Hide(); });
  btn_ok->click.Subscribe([this] { ClickAccept(); });
}

void AutoEquipEquipmentPopup::OnShowPopup(const std::shared_ptr<AbsAutoEquipEquipmentParameter>& shown) {
  // Kept for ClickAccept, so what is accepted is what the numbers were taken from.
  parameter = shown;
  const CharacterStats before = parameter->StatBefore();
  const CharacterStats after = parameter->StatAfter();
  // Final values are compared, the ones that GetFinalValue works out of each stat.
  SetText(*lb_attack_before, *lb_attack_after, before.Attack.GetFinalValue(), after.Attack.GetFinalValue());
  SetText(*lb_defense_before, *lb_defense_after, before.Def.GetFinalValue(), after.Def.GetFinalValue());
  SetText(*lb_hp_before, *lb_hp_after, before.Hp.GetFinalValue(), after.Hp.GetFinalValue());
}

// A loss isn't marked. A gain is that between the numbers in sight: the player adds them up.
void AutoEquipEquipmentPopup::SetText(Engine::Label& labelBefore, Engine::Label& labelAfter, float before,
                                      float after) {
  const auto whole = [](float value) {
    return InColorOf(HUDTextType::TextTitleColor, fmt::format("{}", IntegerExtension::ToInt(value)));
  };
  labelBefore.text = whole(before);
  labelAfter.text = whole(after);
  // Both are made whole before the subtraction; the other way round, the gain could be one off
  // from the numbers shown. If they come out as 10 and 12, the label reads "12 (+2)"; with 12 and
  // 10, or 10 and 10, it is just "10".
  const int gain = IntegerExtension::ToInt(after) - IntegerExtension::ToInt(before);
  if (gain > 0) labelAfter.text += InColorOf(HUDTextType::TextStatStronger, fmt::format(" (+{})", gain));
}

void AutoEquipEquipmentPopup::ClickAccept() {
  // Hide comes first, so whatever answers the signal runs after the popup has been told to close.
  // The parameter is a member that stays set, so it is still there for the dispatch.
  Hide();
  autoEquipEquipmentSignal->Dispatch(parameter);
}

ShowAutoEquipEquipmentPopupCmd::ShowAutoEquipEquipmentPopupCmd()
    : ShowPopupCmd(AssetPaths::AUTO_EQUIP_EQUIPMENT_POPUP) {}
