#include "skills/environment.h"

namespace Skills {
namespace {

constexpr float ANYWHERE = 999;

Character* FirstOf(const std::vector<Character*>& characters) {
  return characters.empty() ? nullptr : characters.front();
}

}  // namespace

Character* Environment::FindEnemy(const Character& of) const {
  using enum FindingFilter;
  return FirstOf(FindNearbyCharacters(of, {0, 0, 0}, ANYWHERE, {ExcludeMe, ExcludeDead, ExcludeAllies}));
}

Character* Environment::FindEnemyDeadOrAlive(const Character& of) const {
  using enum FindingFilter;
  return FirstOf(FindNearbyCharacters(of, {0, 0, 0}, ANYWHERE, {ExcludeMe, ExcludeAllies}));
}

}  // namespace Skills
