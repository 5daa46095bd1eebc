#pragma once

#include <vector>

#include "game_data/stats/baked_stats_container.h"

// A developer's sample run of the damage formula, with fixed numbers on both sides.
namespace DamageFormulaTest {

struct Fighter {
  BakedStatsContainer characterStats;
  BakedStatsContainer buffStats;
};
Fighter SetupCasterStats();
Fighter SetupTargetStats();

void Run();  // logs the formula's report

// Equipment to try out: one number for each piece that has the bonus.
struct TestEquipment {
  struct {
    float Atk = 0;
    float Defense = 0;
  } main;
  struct {
    std::vector<float> AtkArr, AtkScaleArr, SkillScaleArr, CriticalDmgScaleArr, CriticalChanceScaleArr;
    std::vector<float> PveDamageScaleArr, PvpDamageScaleArr, DamageUpScaleArr;
    std::vector<float> PiercingScaleArr, PiercingArr, DefenseScaleArr, DefenseArr, DamageReductionScaleArr;
    std::vector<float> PveDamageResistScaleArr, PvpDamageResistScaleArr, SkillResistScaleArr;
    std::vector<float> CriticalDmgResistScaleArr;
  } bonus;
};
TestEquipment CasterEquipment();
TestEquipment TargetEquipment();

}  // namespace DamageFormulaTest
