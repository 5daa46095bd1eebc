#include "battle_ui/pickups/dungeon_pickup_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/dlog.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_display.h"
#include "game_data/profile/main_character_data.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/equipment/equipment_view.h"

void DungeonPickupPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(mainCharacterData);
  inject(configManager);
}

void DungeonPickupPopup::Fields(Engine::FieldList& fields) {
  fields.Part("equipmentContainer", equipmentContainer);
  fields.Part("lb_text", lb_text);
  fields.Part("PlayTween", PlayTween);
  fields.Part("wg", wg);
}

void DungeonPickupPopup::OnCreated() {
  AbsPopup::OnCreated();
  equipmentView = PrefabUtils::InstantiatePrefab(*equipmentContainer, AssetPaths::EQUIPMENT_VIEW)
                      .Require<EquipmentView>();
  PlayTween->finished.Subscribe([this] {
    Hide();
    // Out of the way first: it may show the next one here.
    if (const auto close = std::exchange(onFinish, nullptr)) close();
  });
}

// What a boss drops is found while his end hides the battle screen. It is shown with that.
void DungeonPickupPopup::OnShowPopup(const std::shared_ptr<ShowDungeonPickupParameter>& parameter) {
  MiscExtension::WaitUntilFinshRegister(*this, [this, parameter] {
    wg->color.a = 0;
    onFinish = parameter->OnClose;
    PlayTween->PlayForward();
    equipmentView->Show(EquipmentCollectData(parameter->EquipmentConfigId, 1), parameter->CharacterId);
    ShowName(parameter->EquipmentConfigId);
  });
}

void DungeonPickupPopup::ShowName(const EquipmentConfigId& item) {
  const std::string name =
      EquipmentUtils::GetName(item, MiscExtension::CharacterId(*mainCharacterData), *configManager);
  lb_text->text = EquipmentUtils::GetObtainedText(name, item.rarity);
}

// It goes with the battle screen when that is hidden.
ShowDungeonPickupPopupCmd::ShowDungeonPickupPopupCmd() : ShowPopupCmd(AssetPaths::DUNGEON_PICKUP_POPUP) {}

void ShowDungeonPickupPopupCmd::Execute() {
  DLog::Guarded([this] { ShowPopupCmd::Execute(); });
}
