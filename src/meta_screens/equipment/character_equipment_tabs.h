/*
 * Supplies the tab bar of the equipment screen: captions are the category's enum text in capitals,
 * and the layout numbers are fixed here.
 */
#pragma once

#include "foundation/text/string_extension.h"
#include "game_data/equipment/equipment_types.h"
#include "meta_screens/inventory/abs_tab_controller.h"

class CharacterEquipmentPopupTabView final : public AbsTabView<EquipmentCategory> {
  std::string GetTabName(EquipmentCategory category) const override {
    return StringExtension::ToUpper(EnumText(category));
  }
};

class CharacterEquipmentTabController final
    : public AbsTabController<EquipmentCategory, CharacterEquipmentPopupTabView> {
 public:
  /* The tabs are taken by value and moved on to the base, so a temporary list need not be copied. */
  CharacterEquipmentTabController(Engine::SceneObject& container,
                                  std::vector<TabInitInfo<EquipmentCategory>> tabs)
      : AbsTabController(container, std::move(tabs),
                         {.OffsetX = 89, .OffsetY = 25, .ItemWidth = 150, .ToogleGroup = 1}) {}
};
