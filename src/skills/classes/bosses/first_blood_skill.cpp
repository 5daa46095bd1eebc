/*
 * Gives the caster an attack bonus while one enemy is at full health and takes it away when that
 * enemy is hurt. OnCast looks for the enemy, OnUpdate repeats the search until one is found, and
 * from then on it keeps the bonus in step with that enemy's health.
 */
#include "skills/classes/bosses/first_blood_skill.h"

#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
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
  // Goes on only when health and bonus disagree, so the bonus is added once and not at each
  // update. An enemy healed back to full brings it back.
  if (targetHealth->IsFullHealth() == (atkBonusAddition != nullptr)) return;
  Stats& attack = *Caster().Entity().Require<StatsComponent>().BuffStats().FindStats(StatsType::AtkScale);
  if (atkBonusAddition == nullptr) {
    const float bonus = dependencies.skillConfig->Extras<Info>().atkBonusPercentage;
    atkBonusAddition = attack.AddModifier(StatsModifierOperator::Addition, bonus);
  } else {
    // The field is emptied in the same step, so the next update knows that no bonus holds.
    attack.RemoveModifier(std::exchange(atkBonusAddition, nullptr));
  }
}

}  // namespace Skills
