/*
 * Declares the view of the dressed hero and the signal that tells which of his slots was clicked.
 */
#pragma once

#include "engine/ui/layout/table.h"
#include "game_data/profile/main_character_data.h"
#include "meta_screens/equipment/equipment_view.h"
#include "meta_screens/item_cards/show_equipment_compare_popup_signal.h"

// Sent by CharacterEquipmentView and heard by the popup's mediator, which keeps the view from
// knowing the popup.
class ClickEquipmentSlotSignal : public Engine::Signal<EquipmentType> {};

// The hero in numbers, and what he wears.
class CharacterEquipmentView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterEquipmentView";

  // Call it again after a change of equipment; the view does not follow the data by itself.
  void Show(std::shared_ptr<MainCharacterData> hero);

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void ShowStats();
  void ShowSlots();
  void OnClickEquipment(EquipmentType slot) const;

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<ShowEquipmentComparePopupSignal> showEquipmentComparePopupSignal;
  std::shared_ptr<ClickEquipmentSlotSignal> clickEquipmentSlotSignal;

  Engine::Ref<Engine::Table> table_slot;
  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_attack;
  Engine::Ref<Engine::Label> lb_hp;
  Engine::Ref<Engine::Label> lb_def;
  Engine::Ref<Engine::Label> lb_playTime;

  std::vector<Engine::Ref<EquipmentView>> equipmentViews;  // in the order of EquipmentTypes()
  // Set by Show and shared with the caller, not copied. ShowStats, ShowSlots and OnClickEquipment
  // dereference it, so Show has to come first.
  std::shared_ptr<MainCharacterData> mainCharacterData;
};
