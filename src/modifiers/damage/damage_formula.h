#pragma once

#include <string>
#include <vector>

#include "foundation/collections/zevo_tuple.h"
#include "foundation/identifiers/skill_category.h"
#include "game_data/stats/baked_stats_container.h"

// What a hit does to its target, by the numbers of both.
namespace DamageFormula {

struct Fighter {
  const BakedStatsContainer& characterStats;
  const BakedStatsContainer& buffStats;
};

struct Hit {
  SkillCategory skillCategory = SkillCategory::Skill;  // active skills are never critical
  float skillDamageScale = 1;
  float damageFrameScale = 1;      // of this one hit among the skill's
  float targetColliderWeight = 1;  // of the part of the body that it hit
};

struct Damage {
  float value = 0;  // none, or at least 1
  bool isCritical = false;
};

// Lines for who tunes the formula. It comes without any.
class Report {
 public:
  void Add(std::string name, float value) { items.push_back({std::move(name), value}); }
  std::string Show() const;

 private:
  std::vector<ZevoTuple<std::string, float>> items;
};

// Rolls the fight's dice twice. Fails when a fighter lacks a stat.
Damage Calculate(const Hit& hit, const Fighter& caster, const Fighter& target, Report* report = nullptr);

}  // namespace DamageFormula
