/*
 * Keeps a character's weights, given in the order stagger, blast and launcher, knockdown, and
 * looks them up by stat.
 */
#include "modifiers/stats/fixed_stats.h"

Stats::CharacterStats::CharacterStats(const std::array<WeightLevel, 3>& weights, bool isRagdollable)
    : staggerWeight(weights[0]),
      blastAndLauncherWeight(weights[1]),
      knockdownWeight(weights[2]),
      ragdollable(isRagdollable) {}

// Stats other than these two weights give Light.
WeightLevel Stats::CharacterStats::GetFinalStats(StatsType type) const {
  if (type == StatsType::KnockbackWeight) return staggerWeight;
  if (type == StatsType::KnockdownWeight) return knockdownWeight;
  return WeightLevel::Light;
}
