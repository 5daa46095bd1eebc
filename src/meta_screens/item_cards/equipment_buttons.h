#pragma once

#include "engine/context/view.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_signals.h"
#include "game_data/profile/main_character_data.h"

// Something that the hero can do with an item. It is there only while he can.
class AbsEquipmentButtonView : public Engine::View {
 public:
  void Init(std::shared_ptr<EquipmentCollectData> item, std::shared_ptr<MainCharacterData> hero);

  void Inject(Engine::Injector& inject) override { inject(configManager); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 protected:
  virtual bool IsValid() const = 0;
  virtual void OnInit() {}  // for what it says about the item
  virtual void OnClickButton() = 0;

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<EquipmentCollectData> equipmentCollectData;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  Engine::Ref<Engine::Label> lb_value;  // what it costs or earns in Blood; none where it is free
};

// Asks for it with an S.
template <class S>
class EquipmentButton : public AbsEquipmentButtonView {
 public:
  void Inject(Engine::Injector& inject) override {
    AbsEquipmentButtonView::Inject(inject);
    inject(signal);
  }

 private:
  void OnClickButton() override { signal->Dispatch(equipmentCollectData); }

  std::shared_ptr<S> signal;
};

class EnhanceEquipmentButton final : public EquipmentButton<EnhanceEquipmentSignal> {
 public:
  static constexpr std::string_view TypeName = "Equipment.EnhanceEquipmentButton";

 private:
  bool IsValid() const override;
  void OnInit() override;
};

class SellEquipmentButton final : public EquipmentButton<SellEquipmentSignal> {
 public:
  static constexpr std::string_view TypeName = "Equipment.SellEquipmentButton";

 private:
  bool IsValid() const override;
  void OnInit() override;
};

class EquipEquipmentButton final : public EquipmentButton<EquipEquipmentSignal> {
 public:
  static constexpr std::string_view TypeName = "Equipment.EquipEquipmentButton";

 private:
  bool IsValid() const override;
};

class UnequipEquipmentButton final : public EquipmentButton<UnequipEquipmentSignal> {
 public:
  static constexpr std::string_view TypeName = "Equipment.UnequipEquipmentButton";

 private:
  bool IsValid() const override;
};
