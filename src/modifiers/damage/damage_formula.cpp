/*
 * Works out the damage of one hit from the stats of both fighters. Calculate rolls for a critical
 * hit, takes the caster's power, adds a bonus share, multiplies by the part that the target lets
 * through and spreads the result by up to 5 percent either way. A fighter's own stats and its
 * buffs are read apart, and a needed stat that is missing ends the calculation with an exception.
 */
#include "modifiers/damage/damage_formula.h"

#include <algorithm>

#include "engine/core/exception.h"
#include "entity_world/battle_utils.h"
#include "foundation/text/number_format.h"

// All of it is in single precision and in this order: another order rounds differently, and damage is exact
// to the unit.

namespace DamageFormula {
namespace {

// At this defence the ratio is 0.5; at three times as much it is 0.75, so each further point
// brings less.
constexpr float DEFENCE_FOR_HALF_THE_DAMAGE = 3887.43f;

float Read(const BakedStatsContainer& stats, StatsType type) {
  const Stats* const found = stats.FindStats(type);
  if (found == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format("The damage formula needs the stat {}", EnumName(type)));
  }
  return found->BakedFloatValue();
}

float Power(const Hit& hit, const Fighter& caster, bool isCritical) {
  const auto& [stats, buffs] = caster;
  const bool isSkill = hit.skillCategory == SkillCategory::Skill;
  // Not shortened, since taking 1 away and adding it again can round the scale. For skills the
  // scale comes in below instead.
  const float attackScale = isSkill ? 1 : (hit.skillDamageScale - 1) + 1;
  const float base = attackScale * Read(stats, StatsType::Atk) * hit.damageFrameScale *
                         (Read(buffs, StatsType::AtkScale) + 1) +
                     Read(buffs, StatsType::Atk);
  // With a base of 100, a buff of 0.5 and a skill scale of 2 this gives 250.
  if (isSkill) return base * (Read(buffs, StatsType::SkillScale) + hit.skillDamageScale);
  if (!isCritical) return base;
  return base * (Read(stats, StatsType::CriticalDmgScale) + Read(buffs, StatsType::CriticalDmgScale));
}

// The share of the power that gets through. A target's piercing works against its own defence.
float Passing(const Hit& hit, const Fighter& target, bool isCritical) {
  const auto& [stats, buffs] = target;
  const float defence = Read(stats, StatsType::Def) *
                            (Read(buffs, StatsType::DefScale) + 1 - Read(stats, StatsType::PiercingScale)) +
                        Read(buffs, StatsType::Def) - Read(stats, StatsType::Piecing);
  const float defenceRatio = defence / (defence + DEFENCE_FOR_HALF_THE_DAMAGE);

  // The two are added, not multiplied: a reduction of 0.1 and a ratio of 0.5 let 0.4 through.
  float passing = 1 - (Read(stats, StatsType::DamageReductionScale) + defenceRatio);
  if (hit.skillCategory == SkillCategory::Skill) {
    passing *= 1 - (Read(stats, StatsType::SkillResistScale) + Read(buffs, StatsType::SkillResistScale));
  } else if (isCritical) {
    passing *=
        1 - (Read(stats, StatsType::CriticalDmgResistScale) + Read(buffs, StatsType::CriticalDmgResistScale));
  }
  return (1 - Read(stats, StatsType::PvEResistScale)) * passing * hit.targetColliderWeight;
}

}  // namespace

Damage Calculate(const Hit& hit, const Fighter& caster, const Fighter& target, Report*) {
  // Skills roll too, so that the fight's later draws don't depend on what hits.
  const bool isLucky = BattleUtils::RandomHit(Read(caster.characterStats, StatsType::CritalChanceScale) +
                                              Read(caster.buffStats, StatsType::CritalChanceScale));
  // Drops a skill's lucky roll, so the result never reports a skill as critical.
  const bool isCritical = isLucky && hit.skillCategory != SkillCategory::Skill;

  const float power = Power(hit, caster, isCritical);
  const float bonus = (Read(caster.characterStats, StatsType::PvEDamageScale) +
                       Read(caster.characterStats, StatsType::DamageUpScale)) *
                      power;
  const float damage = (power + bonus) * Passing(hit, target, isCritical);
  const float rolled = BattleUtils::RandomRange(damage * 0.95f, damage * 1.05f);
  // Whatever is above zero does at least 1, so 0.3 becomes 1; zero or less becomes 0.
  return {rolled > 0 ? std::max(1.0f, rolled) : 0, isCritical};
}

std::string Report::Show() const {
  std::string text;
  for (const auto& [name, value] : items) text += fmt::format("{}:{}\n", name, NumberFormat::Plain(value));
  return text;
}

}  // namespace DamageFormula
