/*
 * Tells whether a stage is lost, by the hero's death or by elapsed run time.
 */
#include "dungeon/model/losing_conditions.h"

namespace DungeonLogic {

bool HeroDeadLosingCondition::IsMet() const {
  const Character* const hero = environment.Character();
  return hero != nullptr && hero->IsDead();
}

void CountdownTimerLosingCondition::Update(float) {
  if (IsMet()) return;
  const float now = environment.ElapsedTime();
  // The first update takes off nothing, as now replaces the missing lastTime.
  seconds -= now - lastTime.value_or(now);
  lastTime = now;
}

}  // namespace DungeonLogic
