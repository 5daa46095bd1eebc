/*
 * Builds the one source that carries a hit, moving it into shared storage.
 */
#include "skills/framework/skill_casting_source.h"

SkillCastingSource SkillCastingSource::FromKilledByEnemy(KillingHit hit) {
  return {Source::KilledByEnemy, std::make_shared<const KillingHit>(std::move(hit))};
}
