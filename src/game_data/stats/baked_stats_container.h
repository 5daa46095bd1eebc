#pragma once

#include <deque>

#include "game_data/stats/stats.h"

// The stats of a character, at most one of each type. They stay where they are, so that whoever changes one
// can keep a pointer to it.
class BakedStatsContainer {
 public:
  // False, and nothing added, when there is one of this type already.
  bool AddStats(Stats stats);

  // None when there is none of this type.
  Stats* FindStats(StatsType type);
  const Stats* FindStats(StatsType type) const {
    return const_cast<BakedStatsContainer*>(this)->FindStats(type);
  }

 private:
  std::deque<Stats> statsList;
};
