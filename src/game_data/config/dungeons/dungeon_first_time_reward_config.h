#pragma once

#include <map>
#include <string>
#include <string_view>

#include "foundation/text/choice.h"
#include "game_data/config/config.h"

namespace Engine {
class MemberList;
}
class DungeonId;
enum class ItemType;
struct ItemInfo;

namespace JsonConfig::Model {

// What the first win of a node gives, at any difficulty.
struct DungeonFirstTimeRewardInfo {
  int mapId = 0;
  int nodeId = 0;
  Choice<ItemType> rewardType;
  int value = 0;  // as in ItemInfo
  int quantity = 0;

  void Members(Engine::MemberList& members);

  ::ItemInfo ItemInfo() const;  // fails for an unknown type
};

class DungeonFirstTimeRewardConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.DungeonFirstTimeRewardConfig";

  ConfigTable<DungeonFirstTimeRewardInfo> rewards;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  const DungeonFirstTimeRewardInfo* GetFirstTimeReward(const DungeonId& dungeonId) const;

  // For those who write the file: fails for the first unknown type, also in rows that don't count.
  void Validate() const;

 private:
  std::map<std::pair<int, int>, const DungeonFirstTimeRewardInfo*> cache;  // null where nothing is given
};

}  // namespace JsonConfig::Model
