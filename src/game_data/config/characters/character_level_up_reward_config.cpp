/*
 * Reads the rewards for reaching a level and adds up those of several levels. OnMapValue has to
 * run after the table is filled, as both lookups go through its index by level. The totals work on
 * the copies that GetLevelUpRewards returns.
 */
#include "game_data/config/characters/character_level_up_reward_config.h"

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"

namespace JsonConfig::Model {

void CharacterLevelUpRewardInfo::Members(Engine::MemberList& members) {
  members("level", level);
  members("soul", soul);
  members("blood", blood);
}

void CharacterLevelUpRewardConfig::Members(Engine::MemberList& members) { members("rewards", rewards); }

void CharacterLevelUpRewardConfig::OnMapValue(const std::string&) {
  // If two rows have the same level, the first one stays.
  for (const auto& [key, info] : rewards) cache.try_emplace(info.level, &info);
}

const CharacterLevelUpRewardInfo* CharacterLevelUpRewardConfig::GetLevelUpRewardInfo(int level) const {
  const auto found = cache.find(level);
  return found == cache.end() ? nullptr : found->second;
}

std::vector<CharacterLevelUpRewardInfo> CharacterLevelUpRewardConfig::GetLevelUpRewards(int fromLevel,
                                                                                        int toLevel) const {
  std::vector<CharacterLevelUpRewardInfo> gained;
  // The level one comes from is left out and the one reached is included: from 3 to 5 gives the
  // rewards of 4 and 5. Levels without a row are skipped, and nothing is gained when toLevel is
  // not above fromLevel. This relies on the map being sorted.
  for (auto next = cache.upper_bound(fromLevel); next != cache.end() && next->first <= toLevel; ++next) {
    gained.push_back(*next->second);
  }
  return gained;
}

}  // namespace JsonConfig::Model

int MiscExtension::GetTotalSoul(const std::vector<JsonConfig::Model::CharacterLevelUpRewardInfo>& rewards) {
  int total = 0;
  for (const auto& reward : rewards) total = IntegerExtension::Add(total, reward.soul);
  return total;
}

int MiscExtension::GetTotalBlood(const std::vector<JsonConfig::Model::CharacterLevelUpRewardInfo>& rewards) {
  int total = 0;
  for (const auto& reward : rewards) total = IntegerExtension::Add(total, reward.blood);
  return total;
}
