#pragma once

#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_comparison.h"

class AbsEquipmentButtonView;
class BonusStatView;
class EquipmentView;

// The card of an item: what it is, its stats, and what the hero can do with it.
class EquipmentInfoContainer final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "Equipment.EquipmentInfoContainer";

  // Marks each stat that is better or worse than that of the item compared with.
  void Show(std::shared_ptr<EquipmentCollectData> item, std::shared_ptr<MainCharacterData> hero,
            EquipmentStatCompare statCompare = {});
  void Hide() { Object().SetActive(false); }
  Engine::SceneObject& Buttons() const { return table_absEquipmentButton->Object(); }

  Engine::Event<> onClose;  // by its own button, when it is hidden already

  void Inject(Engine::Injector& inject) override { inject(configManager); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void ShowMainStat(const EquipmentCollectData& item, float delta) const;
  void ShowBonusStats(const EquipmentConfigId& item, const EquipmentStatCompare& statCompare) const;

  std::shared_ptr<ConfigManager> configManager;

  Engine::Ref<Engine::Button> btn_close;
  Engine::Ref<Engine::SceneObject> wg_equipmentView;
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_type;
  Engine::Ref<Engine::Label> lb_statType;
  Engine::Ref<Engine::Label> lb_statValue;
  Engine::Ref<Engine::Sprite> sp_arrow;
  Engine::Ref<Engine::Table> table_bonusStat;
  Engine::Ref<Engine::Table> table_absEquipmentButton;

  // Made with the card.
  Engine::Ref<EquipmentView> equipmentView;
  std::vector<Engine::Ref<BonusStatView>> bonusStatViews;
  std::vector<Engine::Ref<AbsEquipmentButtonView>> buttonViews;
};
