#pragma once

#include "app_shell/developers/selector/dungeon_selector_cache_data.h"
#include "engine/context/mediator.h"
#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"

class EquipmentView;
class ShowEquipmentInfoPopupSignal;
class ShowGenerateEquipmentPopupSignal;

// What the hero of a developer's run wears. Each slot can be filled with a new item and emptied, and a tap on
// its item shows the card, where it can be enhanced.
class DungeonSelectorCharacterEquipmentView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "DungeonSelectorCharacterEquipmentView";

  void Show(std::shared_ptr<DungeonSelectorCacheData> cache);

  // What the developer wants.
  Engine::Event<std::shared_ptr<EquipmentCollectData>> onCHangeEquipment;
  Engine::Event<EquipmentType> unEquipment;

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void AddSlot(EquipmentType slot);
  void GenerateEquipment(EquipmentType slot);
  void OnClickEquipment(EquipmentType slot);
  void ShowInfo(std::shared_ptr<EquipmentCollectData> item);
  void EnhanceEquipment();

  std::shared_ptr<ShowGenerateEquipmentPopupSignal> showGenerateEquipmentPopupSignal;
  std::shared_ptr<ShowEquipmentInfoPopupSignal> showEquipmentInfoPopupSignal;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<Engine::InjectionBinder> injectionBinder;

  Engine::Ref<Engine::Table> table_equipment;
  std::vector<Engine::Ref<EquipmentView>> equipmentViews;
  std::shared_ptr<DungeonSelectorCacheData> dungeonSelectorCacheData;

  std::shared_ptr<EquipmentCollectData> shownItem;  // on the card
  Engine::Ref<Engine::Button> button;               // enhances it
};

class DungeonSelectorCharacterEquipmentMediator final
    : public Engine::Mediator<DungeonSelectorCharacterEquipmentView> {};
