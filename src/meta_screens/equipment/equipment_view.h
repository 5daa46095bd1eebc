/*
 * Declares the view of a single equipment slot, which its owner switches between an item and an
 * empty picture and whose taps it hears through an event.
 */
#pragma once

#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_collect_data.h"

// Declared only, as this header uses it by reference. The source file copies it and so includes
// the full type.
class CharacterId;

// One slot of a hero's equipment, with what is in it.
class EquipmentView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "EquipmentView";

  void Show(const EquipmentCollectData& equipment, const CharacterId& characterId);
  void ShowEmpty(EquipmentType equipmentType);

  // Carries the tapped slot itself, so one handler can serve several slots.
  Engine::Event<EquipmentView&> onClick;

  void Inject(Engine::Injector& inject) override { inject(configManager); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void ShowRarity(Rarity rarity);

  std::shared_ptr<ConfigManager> configManager;
  Engine::Ref<Engine::Label> lb_grade;
  Engine::Ref<Engine::Label> lb_enhanceLevel;
  Engine::Ref<Engine::Sprite> sp_icon;
  Engine::Ref<Engine::Sprite> border_rarity;
  Engine::Ref<Engine::Sprite> sp_rarity;

  std::shared_ptr<Engine::Atlas> emptyAtlas;  // the layout's, with the pictures of empty slots
};
