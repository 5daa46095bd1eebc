/*
 * Works out how far a caster goes along x and turns it that way.
 */
#include "skills/elements/movement/approach.h"

#include <algorithm>
#include <cmath>

#include "skills/framework/character.h"

namespace Skills {

// The result has no sign: a way of -6 with 1 to keep and a negative maximum gives 5.
float WayToDistance(float way, float distanceToKeep, float maxDistance) {
  const float distance = std::max(std::abs(way) - distanceToKeep, 0.0f);
  return maxDistance < 0 ? distance : std::min(distance, maxDistance);
}

// A way of exactly 0 counts as left.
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
