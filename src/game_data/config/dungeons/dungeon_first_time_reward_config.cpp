/*
 * Finds the reward for the first win of a node through an index built once from the rows. The
 * index points into the rewards table, so that table must not change after OnMapValue.
 */
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"

#include "engine/json/member_list.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "game_data/config/item_info.h"

namespace JsonConfig::Model {

void DungeonFirstTimeRewardInfo::Members(Engine::MemberList& members) {
  members("mapId", mapId);
  members("nodeId", nodeId);
  members("rewardType", rewardType);
  members("value", value);
  members("quantity", quantity);
}

::ItemInfo DungeonFirstTimeRewardInfo::ItemInfo() const {
  return {ParseEnum<ItemType>(rewardType), value, quantity};
}

void DungeonFirstTimeRewardConfig::Members(Engine::MemberList& members) { members("rewards", rewards); }

void DungeonFirstTimeRewardConfig::OnMapValue(const std::string&) {
  for (const auto& [key, info] : rewards) {
    // Takes the place of the node before looking at the reward, so the first row counts even if it
    // gives nothing. With quantity 0 in the first row and 5 in the second, the node stays without
    // a reward.
    const auto [entry, isFirst] = cache.try_emplace({info.mapId, info.nodeId}, nullptr);
    if (!isFirst) continue;
    // A type that can't be granted is found when the game starts, not when the player wins.
    const ::ItemInfo reward = info.ItemInfo();
    if (reward.value > 0 && reward.quantity > 0) entry->second = &info;
  }
}

void DungeonFirstTimeRewardConfig::Validate() const {
  // Only the failure matters here; the result is dropped.
  for (const auto& [key, info] : rewards) info.ItemInfo();
}

const DungeonFirstTimeRewardInfo* DungeonFirstTimeRewardConfig::GetFirstTimeReward(
    const DungeonId& dungeonId) const {
  const auto found = cache.find({dungeonId.MapId(), dungeonId.NodeId()});
  return found == cache.end() ? nullptr : found->second;
}

}  // namespace JsonConfig::Model
