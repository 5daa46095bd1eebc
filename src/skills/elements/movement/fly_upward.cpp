/*
 * Lifts a character at a speed that is worked out once, at construction, and ends by comparing
 * heights, not times.
 */
#include "skills/elements/movement/fly_upward.h"

#include "skills/framework/character.h"

namespace Skills {

// From y 1 to height 4 in 1.5 seconds the speed is 2 a second. The duration must not be 0.
FlyUpward::FlyUpward(Character& flyingCharacter, float duration, float height)
    : character(flyingCharacter),
      originalY(height),
      speed((height - flyingCharacter.Position().y) / duration) {}

void FlyUpward::Update(float dt) {
  if (IsFinish()) return;
  elapsed += dt;
  if (elapsed >= delayFly) character->DisplaceBy({0, speed * dt, 0});
}

bool FlyUpward::IsFinish() const { return character->Position().y >= originalY; }

}  // namespace Skills
