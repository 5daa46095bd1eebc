#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "game_data/config/config.h"

namespace Engine {
class MemberList;
}

namespace JsonConfig::Model {

// What a hero gets for reaching a level.
struct CharacterLevelUpRewardInfo {
  int level = 0;
  int soul = 0;
  int blood = 0;

  void Members(Engine::MemberList& members);
};

class CharacterLevelUpRewardConfig final : public Config {
 public:
  static constexpr std::string_view TypeName = "JsonConfig.Model.CharacterLevelUpRewardConfig";

  ConfigTable<CharacterLevelUpRewardInfo> rewards;

  void Members(Engine::MemberList& members);
  void OnMapValue(const std::string& content) override;

  const CharacterLevelUpRewardInfo* GetLevelUpRewardInfo(int level) const;
  // For all levels gained on the way, in their order; some may give nothing.
  std::vector<CharacterLevelUpRewardInfo> GetLevelUpRewards(int fromLevel, int toLevel) const;

 private:
  std::map<int, const CharacterLevelUpRewardInfo*> cache;
};

}  // namespace JsonConfig::Model

namespace MiscExtension {

int GetTotalSoul(const std::vector<JsonConfig::Model::CharacterLevelUpRewardInfo>& rewards);
int GetTotalBlood(const std::vector<JsonConfig::Model::CharacterLevelUpRewardInfo>& rewards);

}  // namespace MiscExtension
