/*
 * Joins unseen level-ups: 3 to 4, then 4 to 6, becomes 3 to 6.
 */
#include "interface/scenes/level_up_cache_data.h"

void LevelUpCacheData::SetLevelUp(int levelBefore, int levelAfter) {
  if (!isLevelUp) lvBefore = levelBefore;
  lvAfter = levelAfter;
  isLevelUp = true;
}
