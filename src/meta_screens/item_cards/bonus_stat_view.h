#pragma once

#include "engine/context/view.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/equipment_config_id.h"

// One line of an item's card: a bonus stat, and by how much it is above that of the item compared with.
class BonusStatView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "BonusStatView";

  void Show(const Stat& stat, Rarity rarity, float statDelta);
  void Hide() { Object().SetActive(false); }

  void Inject(Engine::Injector& inject) override { inject(configManager); }
  void Fields(Engine::FieldList& fields) override;

 private:
  std::shared_ptr<ConfigManager> configManager;
  Engine::Color green;
  Engine::Color red;
  Engine::Ref<Engine::Label> lb_type;
  Engine::Ref<Engine::Label> lb_value;
  Engine::Ref<Engine::Sprite> sp_arrow;
};
