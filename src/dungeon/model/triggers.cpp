/*
 * Supplies the text for a running wait and the check of the hero's x, which is made when asked and
 * then remembered.
 */
#include "dungeon/model/triggers.h"

namespace DungeonLogic {

std::string WaitForSecondsTrigger::UnfinishedReason() const {
  return fmt::format("Remaining wait time of {} is >= 0", waitTimeInSeconds);
}

bool WaitForDistanceTrigger::IsFinished() {
  const Character* const hero = environment.Character();
  isFinished = isFinished || (hero != nullptr && hero->Position().x >= reachedFrom);
  return isFinished;
}

}  // namespace DungeonLogic
