/*
 * Checks the damage formula with a table of single hits. Each case lists the stats of both sides
 * and their buffs, StatsOf bakes them into containers, and the result is compared with the damage
 * in the table after it has been spread by the same random draw. The cases share one run of random
 * numbers, so their order and the hit counter must stay in step.
 */
#include "modifiers/damage/damage_formula.h"

#include <gmock/gmock.h>

#include "engine/core/random.h"
#include "modifiers/damage/damage_formula_sample.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using StatValues = std::vector<std::pair<StatsType, float>>;

BakedStatsContainer StatsOf(const StatValues& values) {
  BakedStatsContainer stats;
  for (const auto& [type, value] : values) stats.AddStats(Stats::FloatStats(type, value));
  // Zeros for the whole list follow the real values, because the formula throws on a stat that is
  // absent. Adding 0 leaves a given value as it was.
  for (const auto& [type, name] : ENUM_NAMES<StatsType>) stats.AddStats(Stats::FloatStats(type, 0));
  return stats;
}

struct FormulaCase {
  const char* name;
  DamageFormula::Hit hit;
  StatValues caster;
  StatValues casterBuffs;
  StatValues target;
  StatValues targetBuffs;
  float damage;  // before it is spread
  bool isCritical = false;
};

class DamageFormulaTest_ : public ApplicationTest {
 protected:
  // The fight's dice start at 1 with each application, and the second of a hit spreads its damage.
  static float Spread(float damage, int hit) {
    // Hit n takes draws 2n - 1 and 2n, so the third hit is spread with seed 6.
    Engine::Random::Current().Seed(2 * hit);
    return Engine::Random::Current().Range(damage * 0.95f, damage * 1.05f);
  }
};

TEST_F(DamageFormulaTest_, WeighsTheStatsOfBothSides) {
  using enum StatsType;
  constexpr DamageFormula::Hit attack{.skillCategory = SkillCategory::NormalAttack, .skillDamageScale = 1.2f};
  constexpr DamageFormula::Hit skill{.skillCategory = SkillCategory::Skill, .skillDamageScale = 1.2f};
  // Defence 100 lets 3887.43 / 3987.43 of 120 through, which is 116.9905. The critical attack adds
  // both chances up to 1 and both critical scales up to 2, less 0.1 + 0.1 of resistance. The
  // buffed skill has 100 * 1.5 + 50 = 200 attack, a scale of 1.2 + 0.8 and bonuses of 0.1 + 0.2,
  // while the PvP values of 5 must not count.
  const std::vector<FormulaCase> cases = {
      {"attack", attack, {{Atk, 100}}, {}, {{Def, 100}}, {}, 116.9905f},
      {"skill", skill, {{Atk, 100}, {CritalChanceScale, 1}}, {}, {{Def, 100}}, {}, 116.9905f},
      {"critical attack",
       attack,
       {{Atk, 100}, {CriticalDmgScale, 1.5f}, {CritalChanceScale, 0.5f}},
       {{CritalChanceScale, 0.5f}, {CriticalDmgScale, 0.5f}},
       {{CriticalDmgResistScale, 0.1f}, {SkillResistScale, 1}},
       {{CriticalDmgResistScale, 0.1f}},
       120 * 2 * 0.8f,
       true},
      {"buffed skill",
       skill,
       {{Atk, 100}, {PvEDamageScale, 0.1f}, {DamageUpScale, 0.2f}, {PvPDamageScale, 5}},
       {{AtkScale, 0.5f}, {Atk, 50}, {SkillScale, 0.8f}},
       {{PvEResistScale, 0.5f}, {PvPResistScale, 5}, {SkillResistScale, 0.2f}, {CriticalDmgResistScale, 1}},
       {{SkillResistScale, 0.3f}},
       200 * 2 * 1.3f * 0.5f * 0.5f},
      {"the target's own piercing",
       {.targetColliderWeight = 2},
       {{Atk, 100}},
       {},
       {{Def, 3887.43f}, {PiercingScale, 0.5f}, {Piecing, 100}, {DamageReductionScale, 0.25f}},
       {{DefScale, 0.5f}, {Def, 100}},
       100 * 0.25f * 2},
      {"at least 1", {}, {{Atk, 0.3f}}, {}, {}, {}, 0.3f},
      {"no weight", {.targetColliderWeight = 0}, {{Atk, 100}}, {}, {}, {}, 0},
      {"immune", {}, {{Atk, 100}}, {}, {{DamageReductionScale, 2}}, {}, -100},
  };
  int hits = 0;
  for (const FormulaCase& one : cases) {
    const BakedStatsContainer caster = StatsOf(one.caster), casterBuffs = StatsOf(one.casterBuffs);
    const BakedStatsContainer target = StatsOf(one.target), targetBuffs = StatsOf(one.targetBuffs);
    const auto [damage, isCritical] =
        DamageFormula::Calculate(one.hit, {caster, casterBuffs}, {target, targetBuffs});
    const float spread = Spread(one.damage, ++hits);
    // Small damage is raised to 1, but zero and negative damage end at 0: 0.3 gives 1 and -100
    // gives 0.
    EXPECT_NEAR(damage, spread > 0 ? std::max(1.0f, spread) : 0, 1e-3f) << one.name;
    EXPECT_EQ(isCritical, one.isCritical) << one.name;
  }
}

TEST_F(DamageFormulaTest_, NamesAMissingStat) {
  // Left without the zeros of StatsOf, so the calculation stops at a lookup and its message must
  // name the stat.
  const BakedStatsContainer none;
  EXPECT_THAT(MessageOf([&] {
                DamageFormula::Calculate({}, {none, none}, {none, none});
              }),
              testing::HasSubstr("CritalChanceScale"));
}

TEST_F(DamageFormulaTest_, TheDevelopersSampleRuns) {
  DamageFormulaTest::Run();
  EXPECT_THAT(TakeLog(), testing::ElementsAre("info: "));
}

}  // namespace
