#pragma once

#include <string>
#include <string_view>

#include "game_data/config/config.h"
#include "game_data/config/dungeons/dungeon_id.h"

namespace JsonConfig::Model {

// The ends of the world map.
struct GameConstant {
  std::string mapUnlockWhenInit;  // texts of DungeonIds
  std::string highestMapPlayable;

  void Members(Engine::MemberList& members);

  // Up to here a new hero may go.
  DungeonId MapUnlockWhenInit() const { return DungeonId(mapUnlockWhenInit); }
  DungeonId HighestMapPlayable() const { return DungeonId(highestMapPlayable); }
};

class GameConfigConstant final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.GameConfigConstant";

  GameConstant constant;

  void Members(Engine::MemberList& members);
};

}  // namespace JsonConfig::Model
