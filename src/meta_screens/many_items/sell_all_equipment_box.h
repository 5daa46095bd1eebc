#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/equipment/equipment_types.h"

// By ticking it, the player chooses the items of a kind.
template <class Kind>
class SellAllEquipmentBox : public Engine::Component {
 public:
  void Init(Kind ofItems);

  // What a touch does. Only that is told to others.
  void ClickObject();
  void Clear();

  Engine::Event<Kind> onTickBox;
  Engine::Event<Kind> onUnTickBox;

  Kind Value() const { return kind; }
  bool IsTick() const { return isTick; }

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void ActiveSpriteTick(bool active);

  Kind kind{};
  bool isTick = false;
  Engine::Ref<Engine::Label> lb_title;
  Engine::Ref<Engine::Sprite> sp_tick;
  Engine::Ref<Engine::Button> btn_hitBox;
};

class SellAllEquipmentCategoryBox final : public SellAllEquipmentBox<EquipmentCombinedType> {
 public:
  static constexpr std::string_view TypeName = "SellAllEquipmentCategoryBox";
};

class SellAllEquipmentRarityBox final : public SellAllEquipmentBox<Rarity> {
 public:
  static constexpr std::string_view TypeName = "SellAllEquipmentRarityBox";
};
