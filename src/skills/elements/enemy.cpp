/*
 * Finds the enemy a caster means and works out how far and which way to go towards it.
 * WayToDistance drops the sign of the way, so FaceAndMoveAlong needs the original signed value.
 */
#include "skills/elements/enemy.h"

#include <algorithm>
#include <cmath>

#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {
namespace {

// The search radius around the caster, meant to take in the whole world.
constexpr float ANYWHERE = 999;

Character* FirstOf(const std::vector<Character*>& characters) {
  return characters.empty() ? nullptr : characters.front();
}

}  // namespace

Character* FindEnemy(const Environment& environment, const Character& caster) {
  using enum FindingFilter;
  return FirstOf(
      environment.FindNearbyCharacters(caster, {0, 0, 0}, ANYWHERE, {ExcludeMe, ExcludeDead, ExcludeAllies}));
}

// Leaves out ExcludeDead, so the result may be a dead character.
Character* FindEnemyDeadOrAlive(const Environment& environment, const Character& caster) {
  using enum FindingFilter;
  return FirstOf(environment.FindNearbyCharacters(caster, {0, 0, 0}, ANYWHERE, {ExcludeAllies, ExcludeMe}));
}

// A way of -5 with 2 to keep leaves 3, or 2 with a maximum of 2. Closer than the distance to keep
// gives 0, never a step back.
float WayToDistance(float way, float distanceToKeep, float maxDistance) {
  const float distance = std::max(std::abs(way) - distanceToKeep, 0.0f);
  return maxDistance < 0 ? distance : std::min(distance, maxDistance);
}

void FaceAndMoveAlong(Character& caster, float way) {
  if (way > 0) {
    caster.SetFacingDirectionToRight();
    caster.SetMovingDirectionToRight();
  } else {
    caster.SetFacingDirectionToLeft();
    caster.SetMovingDirectionToLeft();
  }
}

}  // namespace Skills
