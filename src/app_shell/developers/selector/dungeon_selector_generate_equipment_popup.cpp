/*
 * Generates an item for one slot, shows it, and hands its id to the caller once the developer
 * agrees. OnShowPopup stores the request and rolls at once, so there is an item before any button
 * is pressed. Generate can then be repeated, each roll replacing the last, until Confirm passes on
 * the one that is left.
 */
#include "app_shell/developers/selector/dungeon_selector_generate_equipment_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/equipment/equipment_view.h"

void DungeonSelectorGenerateEquipmentPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(configManager);
}

void DungeonSelectorGenerateEquipmentPopup::Fields(Engine::FieldList& fields) {
  fields.Part("PopupList", PopupList);
  fields.Part("container_equipment", container_equipment);
  fields.Part("btn_close", btn_close);
  fields.Part("btn_mask", btn_mask);
  fields.Part("btn_ok", btn_ok);
  fields.Part("btn_generate", btn_generate);
}

void DungeonSelectorGenerateEquipmentPopup::OnCreated() {
  AbsPopup::OnCreated();
  equipmentView = PrefabUtils::InstantiatePrefab(*container_equipment, AssetPaths::EQUIPMENT_VIEW)
                      .Require<EquipmentView>();
  // Closing by btn_close or btn_mask only hides the popup: OnGenerate isn't called and the rolled
  // item goes nowhere.
  btn_close->click.Subscribe([this] { Hide(); });
  btn_mask->click.Subscribe([this] { Hide(); });
  btn_ok->click.Subscribe([this] { Confirm(); });
  btn_generate->click.Subscribe([this] { Generate(); });
}

void DungeonSelectorGenerateEquipmentPopup::OnShowPopup(
    const std::shared_ptr<ShowGenerateEquipmentPopupParameter>& parameter) {
  popupParameter = parameter;
  // Has to come before Generate, which reads the rarity back from the list. The list's values must
  // be texts that ParseEnum can turn into a Rarity.
  PopupList->SetValue(EnumText(Rarity::Legendary));
  Generate();
}

void DungeonSelectorGenerateEquipmentPopup::Generate() {
  // One slot and one rarity are passed, each with 100, so only the grade is spread: 30, 30 and 40,
  // which make 100 together.
  equipmentConfigId = DefaultGenerateEquipmentLogic().GenerateEquipment(
      {{popupParameter->EquipmentType, 100}}, {{ParseEnum<Rarity>(PopupList->Value()), 100}},
      {{Grade::Three, 30}, {Grade::Two, 30}, {Grade::One, 40}}, *configManager);
  equipmentView->Show({equipmentConfigId, 1}, popupParameter->CharacterId);
}

void DungeonSelectorGenerateEquipmentPopup::Confirm() {
  Hide();
  popupParameter->OnGenerate(equipmentConfigId);
}

ShowGenerateEquipmentPopupCmd::ShowGenerateEquipmentPopupCmd()
    : ShowPopupCmd(AssetPaths::DUNGEON_SELECTOR_GENERATE_EQUIPMENT_POPUP, CameraGroup::UI_2) {}
