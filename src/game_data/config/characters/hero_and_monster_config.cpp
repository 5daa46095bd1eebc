/*
 * Puts heroes and monsters behind one set of lookups, which ask the heroes first and the monsters
 * only if that gives nothing. The constructor prepares the skills of both, which gives them the
 * ids that the sorted lists are made of. Lookups that start with Try return null for what is in
 * neither, while their partners throw.
 */
#include "game_data/config/characters/hero_and_monster_config.h"

#include <tuple>

namespace JsonConfig::Model {

// Neither pointer may be null. The skills are prepared in the configs themselves, so other owners
// of them see the change too.
HeroAndMonsterConfig::HeroAndMonsterConfig(std::shared_ptr<HeroConfig> heroes,
                                           std::shared_ptr<MonsterConfig> monsters)
    : heroConfig(std::move(heroes)), monsterConfig(std::move(monsters)) {
  // Goes through the member, since the parameter is empty after the move.
  for (auto& [key, skill] : heroConfig->skills) skill.Prepare();
  for (auto& [key, skill] : monsterConfig->skills) skill.Prepare();
}

const BasicStats& HeroAndMonsterConfig::FindBasicStats(const CharacterId& characterId) const {
  if (const BasicStats* const stats = TryFindBasicStats(characterId)) return *stats;
  throw Engine::KeyNotFoundException(
      fmt::format("Cannot find stats of character id {}", characterId.StringValue()));
}

const BasicStats* HeroAndMonsterConfig::TryFindBasicStats(const CharacterId& characterId) const {
  const BasicStats* const hero = heroConfig->FindBasicStats(characterId);
  return hero != nullptr ? hero : monsterConfig->FindBasicStats(characterId);
}

const LevelBasedStats& HeroAndMonsterConfig::FindLevelBasedStats(Difficulty difficulty,
                                                                 const CharacterId& characterId,
                                                                 int level) const {
  if (const auto* const stats = TryFindLevelBasedStats(difficulty, characterId, level)) return *stats;
  throw Engine::KeyNotFoundException(fmt::format("Cannot find stats of character id {} {} {}",
                                                 characterId.StringValue(), level, EnumText(difficulty)));
}

const LevelBasedStats* HeroAndMonsterConfig::TryFindLevelBasedStats(Difficulty difficulty,
                                                                    const CharacterId& characterId,
                                                                    int level) const {
  const LevelBasedStats* const hero = heroConfig->FindLevelBasedStats(characterId, level);
  // The difficulty counts for monsters only. A hero without a row for this level is looked for
  // among the monsters as well.
  return hero != nullptr ? hero : monsterConfig->FindLevelBasedStats(difficulty, characterId, level);
}

const LevelBasedStats* HeroAndMonsterConfig::GetLevelBasedStatsByAI(std::string_view aiTag) const {
  const LevelBasedStats* lowest = nullptr;
  for (const auto& [key, stats] : monsterConfig->levelBasedStat_Normal) {
    // Only a strictly lower group replaces the one found, so among equals the first in the table
    // wins: groups 7, 4, 4 give the first 4. Null if no monster has the tag.
    if (stats.ai == aiTag && (lowest == nullptr || Comparer(stats, *lowest) < 0)) lowest = &stats;
  }
  return lowest;
}

int HeroAndMonsterConfig::Comparer(const LevelBasedStats& a, const LevelBasedStats& b) {
  // Comparing instead of subtracting can't overflow.
  return a.groupId < b.groupId ? -1 : a.groupId > b.groupId ? 1 : 0;
}

const SkillStats* HeroAndMonsterConfig::TryFindSkillStats(const SkillId& skillId) const {
  const SkillStats* const hero = heroConfig->FindSkillStats(skillId);
  return hero != nullptr ? hero : monsterConfig->FindSkillStats(skillId);
}

const SkillResources* HeroAndMonsterConfig::TryFindSkillResources(const SkillId& skillId) const {
  return heroConfig->FindSkillResources(skillId);
}

std::vector<const SkillStats*> HeroAndMonsterConfig::ListAllSkillOf(const CharacterId& characterId) const {
  const std::vector<const SkillStats*> hero = heroConfig->ListAllSkillOf(characterId);
  // The lists are never mixed: a single hero skill in the group is enough to leave out the
  // monsters' skills.
  return hero.empty() ? monsterConfig->ListAllSkillOf(characterId) : hero;
}

const std::vector<SkillId>& HeroAndMonsterConfig::ListAllSortedSkillIdOf(
    const CharacterId& characterId) const {
  // The list is made at the first request and then kept, even an empty one, so skills merged later
  // don't show up in it. The reference returned stays valid when other characters are added, as an
  // unordered_map doesn't move its elements.
  const auto [entry, isNew] = skillIdByCharId.try_emplace(characterId);
  std::vector<SkillId>& skillIds = entry->second;
  if (isNew) {
    for (const SkillStats* const skill : ListAllSkillOf(characterId)) skillIds.push_back(skill->SkillId());
    // A later part counts only if those before it are equal: within a category, level 1 with minor
    // id 3 comes before level 2 with minor id 1. Full equals keep the order of the table.
    std::stable_sort(skillIds.begin(), skillIds.end(), [](const SkillId& a, const SkillId& b) {
      return std::tuple(a.Category(), a.Level(), a.MinorId()) <
             std::tuple(b.Category(), b.Level(), b.MinorId());
    });
  }
  return skillIds;
}

}  // namespace JsonConfig::Model
