/*
 * Builds two fighters out of fixed numbers, runs the damage formula on them once and logs its
 * report. Each fighter has one container for its own stats and one for its buffs, and both are
 * completed with zeros before the formula reads them, because it fails on a stat that is missing.
 * Two further functions fill sample equipment for either side, apart from that run.
 */
#include "modifiers/damage/damage_formula_sample.h"

#include "foundation/dlog.h"
#include "modifiers/damage/damage_formula.h"

namespace DamageFormulaTest {
namespace {

// The stat has to be in the container before FindStats can be asked for it, as its result is used
// unchecked. Each addition becomes a modifier of its own over the base: the caster's buff Atk
// starts at 0 and gets one of 20 and one of 10.
void Add(BakedStatsContainer& stats, StatsType type, float value,
         std::initializer_list<float> additions = {}) {
  stats.AddStats(Stats::FloatStats(type, value));
  for (const float addition : additions) {
    stats.FindStats(type)->AddModifier(StatsModifierOperator::Addition, addition);
  }
}

// All that the sample says nothing about is 0.
void Complete(Fighter& fighter) {
  for (const auto& [type, name] : ENUM_NAMES<StatsType>) {
    Add(fighter.characterStats, type, 0);
    Add(fighter.buffStats, type, 0);
  }
}

}  // namespace

Fighter SetupCasterStats() {
  Fighter caster;
  Add(caster.characterStats, StatsType::Atk, 100);
  Add(caster.characterStats, StatsType::CriticalDmgScale, 1.25f);
  Add(caster.buffStats, StatsType::AtkScale, 0, {0.05f, 0.1f});
  Add(caster.buffStats, StatsType::Atk, 0, {20, 10});
  Add(caster.buffStats, StatsType::CriticalDmgScale, 0, {0.1f});
  Add(caster.buffStats, StatsType::CritalChanceScale, 1);
  Complete(caster);
  return caster;
}

Fighter SetupTargetStats() {
  Fighter target;
  Add(target.characterStats, StatsType::Def, 50);
  Add(target.buffStats, StatsType::Def, 0, {10, 10});
  Add(target.buffStats, StatsType::CriticalDmgResistScale, 0, {0.1f});
  Complete(target);
  return target;
}

void Run() {
  const Fighter caster = SetupCasterStats();
  const Fighter target = SetupTargetStats();
  DamageFormula::Report report;
  // A hit of the category Skill is never critical, even with the caster's CritalChanceScale at 1.
  // Frame scale and collider weight stay at their default of 1.
  DamageFormula::Calculate({.skillCategory = SkillCategory::Skill, .skillDamageScale = 3},
                           {caster.characterStats, caster.buffStats},
                           {target.characterStats, target.buffStats}, &report);
  DLog::Log(report.Show());
}

TestEquipment CasterEquipment() {
  TestEquipment equipment;
  equipment.main.Atk = 200;
  equipment.bonus = {.AtkArr = {50},
                     .AtkScaleArr = {0.05f, 0.05f},
                     .SkillScaleArr = {0.1f, 0.05f},
                     .CriticalDmgScaleArr = {0.75f},
                     .CriticalChanceScaleArr = {0.5f, 0.05f},
                     .PveDamageScaleArr = {0.01f, 0.02f},
                     .PvpDamageScaleArr = {0.03f},
                     .DamageUpScaleArr = {0.05f, 0.05f}};
  return equipment;
}

TestEquipment TargetEquipment() {
  TestEquipment equipment;
  equipment.main.Defense = 100;
  equipment.bonus = {.PiercingScaleArr = {0.1f},
                     .PiercingArr = {50, 10},
                     .DefenseScaleArr = {0.1f},
                     .DefenseArr = {10, 20},
                     .DamageReductionScaleArr = {0.005f, 0.003f},
                     .PveDamageResistScaleArr = {0.1f},
                     .PvpDamageResistScaleArr = {0.1f},
                     .SkillResistScaleArr = {0.2f, 0.1f},
                     .CriticalDmgResistScaleArr = {0.2f}};
  return equipment;
}

}  // namespace DamageFormulaTest
