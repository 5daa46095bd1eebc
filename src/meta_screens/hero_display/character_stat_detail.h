#pragma once

#include <array>
#include <map>

#include "engine/context/mediator.h"
#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/equipment/equipment_stats.h"

class ConfigManager;
class MainCharacterData;

// One stat and its value.
class CharacterStatDetailRowView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterStatDetailRowView";

  void Init(StatType type, int width);
  void UpdateValue(float value);

  void Fields(Engine::FieldList& fields) override;

 private:
  Engine::Ref<Engine::Widget> widget;
  Engine::Ref<Engine::Label> lb_title;
  Engine::Ref<Engine::Label> lb_value;
  StatType statType{};
};

// The hero's total stats with all that he wears, in four groups. Only what items can raise is listed.
class CharacterStatDetail final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "Equipment.CharacterStatDetail";

  void Show(std::shared_ptr<MainCharacterData> hero);
  void UpdateData();  // nothing while it is hidden
  void Hide() { Object().SetActive(false); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  Engine::Table& TableOf(StatGroup group) const;
  std::array<Engine::Ref<Engine::Table>, 4> Tables() const;  // in the order of the groups

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::map<StatType, Engine::Ref<CharacterStatDetailRowView>> subStas;

  Engine::Ref<Engine::Table> table_offense;
  Engine::Ref<Engine::Table> table_defense;
  Engine::Ref<Engine::Table> table_tactic;
  Engine::Ref<Engine::Table> table_survivability;
  Engine::Ref<Engine::Button> btn_detail;  // hides it
};

// Keeps it up to date with what the hero wears.
class CharacterStatDetailMediator final : public Engine::Mediator<CharacterStatDetail> {
 public:
  void Inject(Engine::Injector& inject) override;
  void OnRegister() override;

 private:
  std::shared_ptr<OnEquipEquipmentSignal> onEquipEquipmentSignal;
  std::shared_ptr<OnUnequipEquipmentSignal> onUnequipEquipmentSignal;
  std::shared_ptr<OnAutoEquipEquipmentSignal> onAutoEquipEquipmentSignal;
};
