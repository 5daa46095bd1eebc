/*
 * Keeps stats in a deque because push_back leaves its existing elements in place, so pointers from
 * FindStats stay valid.
 */
#include "game_data/stats/baked_stats_container.h"

bool BakedStatsContainer::AddStats(Stats stats) {
  if (FindStats(stats.Type()) != nullptr) return false;
  statsList.push_back(std::move(stats));
  return true;
}

Stats* BakedStatsContainer::FindStats(StatsType type) {
  for (Stats& stats : statsList) {
    if (stats.Type() == type) return &stats;
  }
  return nullptr;
}
