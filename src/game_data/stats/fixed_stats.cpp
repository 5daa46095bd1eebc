/*
 * Keeps the weights a character is built with. They are taken by position, so swapping two of them
 * compiles but changes their meaning.
 */
#include "game_data/stats/fixed_stats.h"

Stats::CharacterStats::CharacterStats(const std::array<WeightLevel, 3>& weights, bool isRagdollable)
    : staggerWeight(weights[0]),
      blastAndLauncherWeight(weights[1]),
      knockdownWeight(weights[2]),
      ragdollable(isRagdollable) {}

WeightLevel Stats::CharacterStats::GetFinalStats(StatsType wanted) const {
  if (wanted == StatsType::KnockbackWeight) return staggerWeight;
  if (wanted == StatsType::KnockdownWeight) return knockdownWeight;
  return WeightLevel::Light;
}
