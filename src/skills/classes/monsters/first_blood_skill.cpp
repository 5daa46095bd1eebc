/*
 * Gives its caster an attack bonus while the enemy it has found is at full health. The cast looks
 * for an enemy nearby, and updates go on looking until there is one. From then on they watch that
 * enemy's health component and add or remove the bonus as it changes.
 */
#include "skills/classes/monsters/first_blood_skill.h"

#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/skill_frame_config.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

constexpr float NEAR = 50;

}  // namespace

void FirstBloodSkill::Info::Members(Engine::MemberList& members) {
  members("atkBonusPercentage", atkBonusPercentage);
}

void FirstBloodSkill::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  SearchForEnemy();
}

void FirstBloodSkill::SearchForEnemy() {
  using enum FindingFilter;
  const auto found =
      dependencies.environment.FindNearbyCharacters(Caster(), {0, 0, 0}, NEAR, {ExcludeAllies, ExcludeMe});
  if (!found.empty()) targetHealth = found.front()->Entity().ShareComponent<HealthComponent>();
}

void FirstBloodSkill::OnUpdate(float) {
  if (targetHealth == nullptr) return SearchForEnemy();
  Stats& atkBonus = StatsOf(Caster(), StatsType::AtkBonus);
  // Goes on only when health and bonus disagree: full without a bonus, or hurt with one. This
  // keeps the bonus from being added twice.
  if (targetHealth->IsFullHealth() == (atkBonusAddition != nullptr)) return;
  if (atkBonusAddition == nullptr) {
    const float bonus = dependencies.skillConfig->Extras<Info>().atkBonusPercentage;
    atkBonusAddition = atkBonus.AddModifier(StatsModifierOperator::Addition, bonus);
  } else {
    // The pointer is cleared as the modifier is handed over, so an enemy healed back to full
    // brings the bonus back.
    atkBonus.RemoveModifier(std::exchange(atkBonusAddition, nullptr));
  }
}

}  // namespace Skills
