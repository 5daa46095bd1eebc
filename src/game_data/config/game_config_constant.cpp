/*
 * Binds the world map's two limits, and the constant that holds them, to their keys in the JSON
 * data.
 */
#include "game_data/config/game_config_constant.h"

#include "engine/json/member_list.h"

namespace JsonConfig::Model {

void GameConstant::Members(Engine::MemberList& members) {
  members("mapUnlockWhenInit", mapUnlockWhenInit);
  members("highestMapPlayable", highestMapPlayable);
}

void GameConfigConstant::Members(Engine::MemberList& members) { members("constant", constant); }

}  // namespace JsonConfig::Model
