#pragma once

#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"
#include "game_data/config/item_info.h"

class CharacterId;
class ConfigManager;

// How every screen shows what the hero has got.
namespace RewardUtils {

// The parts of a cell.
struct RewardCell {
  Engine::Label& lb_name;
  Engine::Label& lb_enhance;
  Engine::Label& lb_grade;
  Engine::Label& lb_quantity;
  Engine::Sprite& sp_rarity;
  Engine::Sprite& bgNameRarity;
  Engine::Sprite& border_rarity;
  Engine::Sprite& sp_icon;
};
void ShowReward(const ItemInfo& itemInfo, const CharacterId& characterId, const ConfigManager& configManager,
                const RewardCell& cell);

// Of a currency; nothing for any other reward.
void ShowIcon(ItemType itemType, Engine::Sprite& sp_icon);
void ShowName(ItemType itemType, Engine::Label& lb_name);

}  // namespace RewardUtils
