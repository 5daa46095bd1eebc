/*
 * Declares the cells and the table in which the rewards of a won run appear. The container's Show
 * is the way in: it gets the result, the hero and the configuration for the length of the call and
 * passes single items on to the cells. Neither class keeps a reward, only the parts to draw it
 * with.
 */
#pragma once

#include <string_view>
#include <vector>

#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"

class ConfigManager;
class MainCharacterData;
struct DungeonWinParameter;
struct ItemInfo;

class DungeonRewardView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonRewardView";

  void Show(const ItemInfo& itemInfo, const MainCharacterData& hero, const ConfigManager& configManager);

  void Fields(Engine::FieldList& fields) override;

 private:
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_enhance;
  Engine::Ref<Engine::Label> lb_grade;
  Engine::Ref<Engine::Label> lb_quantity;
  Engine::Ref<Engine::Sprite> sp_bg;
  Engine::Ref<Engine::Sprite> sp_bgName;
  Engine::Ref<Engine::Sprite> sp_boder;
  Engine::Ref<Engine::Sprite> sp_icon;
};

// What a won run has brought, as far as there are cells for it.
class DungeonWinRewardContainer final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonWinRewardContainer";

  void Show(const DungeonWinParameter& parameter, const MainCharacterData& hero,
            const ConfigManager& configManager);

  void Fields(Engine::FieldList& fields) override;

 private:
  Engine::Ref<Engine::Table> table;
  // In the order in which they are filled: the index of a cell is also that of its reward in the
  // joined list.
  std::vector<Engine::Ref<DungeonRewardView>> rewardItemViews;
};
