/*
 * Picks one opponent out of the list that FindNearbyCharacters returns. Both public methods share
 * OpponentOf and differ in whether the dead are filtered out.
 */
#include "skills/environment.h"

#include <algorithm>

#include "skills/framework/character.h"

namespace Skills {
namespace {

constexpr float ANYWHERE = 999;

Character* OpponentOf(const Character& fighter, const std::vector<Character*>& enemies) {
  if (enemies.empty()) return nullptr;
  for (const SkillId& skill : fighter.OngoingSkills()) {
    if (skill.Category() != SkillCategory::FinishMove) continue;
    // Compares the finishing move's minor id with the group id of each enemy. Without a match the
    // search goes on with the next running skill, and finally falls back to the first enemy.
    const auto meant = std::ranges::find(
        enemies, skill.MinorId(), [](const Character* enemy) { return enemy->CharacterId().GroupId(); });
    if (meant != enemies.end()) return *meant;
  }
  return enemies.front();
}

}  // namespace

Character* Environment::FindEnemy(const Character& of) const {
  using enum FindingFilter;
  return OpponentOf(of,
                    FindNearbyCharacters(of, {0, 0, 0}, ANYWHERE, {ExcludeMe, ExcludeDead, ExcludeAllies}));
}

Character* Environment::FindEnemyDeadOrAlive(const Character& of) const {
  using enum FindingFilter;
  return OpponentOf(of, FindNearbyCharacters(of, {0, 0, 0}, ANYWHERE, {ExcludeMe, ExcludeAllies}));
}

}  // namespace Skills
