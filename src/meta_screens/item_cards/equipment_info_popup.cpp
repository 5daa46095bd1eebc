/*
 * Puts the card of a single item into a popup, which the card's close button or a click on the
 * mask hides.
 */
#include "meta_screens/item_cards/equipment_info_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"

void EquipmentInfoPopup::Fields(Engine::FieldList& fields) {
  fields.Part("btn_mask", btn_mask);
  fields.Part("container_info", container_info);
}

void EquipmentInfoPopup::OnCreated() {
  AbsPopup::OnCreated();
  // The leading :: is needed in this class, where the plain name means the getter.
  equipmentInfoContainer =
      PrefabUtils::InstantiatePrefab(*container_info, AssetPaths::EQUIPMENT_INFO_CONTAINER)
          .Require<::EquipmentInfoContainer>();
  // The card hides only itself, so the popup has to follow.
  equipmentInfoContainer->onClose.Subscribe([this] { Hide(); });
  btn_mask->click.Subscribe([this] { Hide(); });
}

void EquipmentInfoPopup::OnShowPopup(const std::shared_ptr<ShowEquipmentInfoPopupParameter>& parameter) {
  // No comparison is passed, so no stat has a difference.
  equipmentInfoContainer->Show(parameter->EquipmentCollectData, parameter->MainCharacterData);
}

ShowEquipmentInfoPopupCmd::ShowEquipmentInfoPopupCmd()
    : ShowPopupCmd(AssetPaths::EQUIPMENT_INFO_POPUP, CameraGroup::UI_2) {}
