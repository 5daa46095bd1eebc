/*
 * Latches once the hero is beyond activationX, so going back later changes nothing.
 */
#include "dungeon/model/stage_activator.h"

namespace DungeonLogic {

void HeroPositionStageActivator::Update(float) {
  const Character* const hero = environment.Character();
  actived = actived || (hero != nullptr && hero->Position().x > activationX);
}

}  // namespace DungeonLogic
