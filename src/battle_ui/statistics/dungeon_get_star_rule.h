#pragma once

#include <string>

// One of the stars that a run can earn.
struct DungeonGetStarRule {
  bool isComplete;
  std::string description;  // in the player's language
};

// The rules, each for what the run has come to.
DungeonGetStarRule CompleteAllObjectiveStarRule();            // whoever wins has
DungeonGetStarRule ClearWithinTimeStarRule(int timeClear);    // seconds
DungeonGetStarRule DamageTakenStarRule(float hpLostPercent);  // 1 is all of the health
