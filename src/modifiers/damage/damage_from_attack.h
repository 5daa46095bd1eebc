#pragma once

#include <array>
#include <glm/glm.hpp>
#include <memory>
#include <optional>
#include <vector>

#include "engine/scene/ref.h"
#include "foundation/identifiers/skill_id.h"
#include "skills/config/projectiles/cast_projectile_action.h"

class BakedStatsContainer;
class Entity;

namespace Modifiers {
class ModifierInfo;
}
namespace Skills {
class Skill;
}

// One hit, as its source hands it to its target. It waits on the target's health until the damage system
// resolves it, by which time its caster and its skill may be gone.
class DamageFromAttack {
 public:
  struct Hit {
    float scale = 0;  // of the damage, or the fraction of the target's health; 0 does no damage
    bool isHpPercent = false;
    float weight = 1;  // of the part that was hit
    Engine::Ref<Entity> caster;
    glm::vec2 projectilePosition{0, 0};
    glm::vec2 impactPosition{0, 0};
    std::optional<::SkillId> skillId;
    Engine::Ref<Skills::Skill> skill;
    // The caster's own containers, which may still change.
    std::shared_ptr<const BakedStatsContainer> characterStats;
    std::shared_ptr<const BakedStatsContainer> buffStats;
    bool forceAddModifier = false;  // even where it did no damage
    Skills::DeathBehavior deathBehavior = Skills::DeathBehavior::Neutral;
    bool requireCasterToBeAlive = true;  // when it is resolved
  };
  using Infos = std::vector<std::shared_ptr<Modifiers::ModifierInfo>>;

  explicit DamageFromAttack(Hit hit);  // fails without stats

  const Hit& Values() const { return values; }

  void AddModifierInfo(Skills::OnHitPhase phase, std::shared_ptr<Modifiers::ModifierInfo> info);
  const Infos& ModifierInfos(Skills::OnHitPhase phase) const {  // in the order of adding
    return modifierInfoByOnHitPhase[static_cast<std::size_t>(phase)];
  }

 private:
  Hit values;
  std::array<Infos, std::size(ENUM_NAMES<Skills::OnHitPhase>)> modifierInfoByOnHitPhase;
};
