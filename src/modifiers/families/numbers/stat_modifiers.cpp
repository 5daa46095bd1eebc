/*
 * Changes numbers of a target for a limited time. Each record creates a small modifier whose base
 * class sets the duration and says whether it counts as a buff; on attaching, the modifier picks
 * its stats and passes the change to ChangeStats. None of them has an Undo of its own, so changes
 * should go through ChangeStats or Add rather than being written to a stat directly. The two armor
 * records share one modifier and differ in the sign of the weight.
 */
#include "modifiers/families/numbers/stat_modifiers.h"

#include <cmath>

#include "engine/json/member_list.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

// The changes go with it, so all that a kind says is what it changes.
class NumbersModifier : public BaseModifier {
 public:
  NumbersModifier(const ModifierOrigin& origin, float duration, bool isMeantWell)
      : BaseModifier(origin), isBuff(isMeantWell) {
    // The kinds below pass their duration here and need no timing of their own.
    EndAfter(duration);
  }
  bool IsBuff() const override { return isBuff; }

 protected:
  void Add(Stats& stats, float value) { ChangeStats(stats, StatsModifierOperator::Addition, value); }

 private:
  const bool isBuff;
};

class StatsModifier final : public NumbersModifier {
 public:
  StatsModifier(const StatsModifierConfig& statsConfig, const ModifierOrigin& origin)
      : NumbersModifier(origin, statsConfig.duration, true), config(statsConfig) {}

  // The stat is part of the name, which tells apart modifiers that change different stats.
  std::string Name() const override { return NumbersModifier::Name() + config.statsType; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    const StatsType type = config.ShowStatsType();
    // A stat of this type among the buff stats is preferred; the target's ordinary one is changed
    // only when there is none.
    Stats* const buff = targetEntity->Require<StatsComponent>().BuffStats().FindStats(type);
    ChangeStats(buff != nullptr ? *buff : RequireTargetStats(type), config.ShowStatsModifierOperator(),
                config.statsModifierValue);
  }

 private:
  // Read again on attaching, so the record must outlive the modifier.
  const StatsModifierConfig& config;
};

class MoveSpeedModifier final : public NumbersModifier {
 public:
  MoveSpeedModifier(const MoveSpeedModifierConfig& config, const ModifierOrigin& origin)
      : NumbersModifier(origin, config.duration, config.percentage >= 0), percentage(config.percentage) {}

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    ChangeStats(RequireTargetStats(StatsType::MoveSpeed), StatsModifierOperator::Percentage, percentage);
  }

 private:
  const float percentage;
};

class ArmorModifier final : public NumbersModifier {
 public:
  // Takes plain numbers, so both armor records can use it. A negative weight makes the target
  // lighter, and IsBuff is false for either sign.
  ArmorModifier(float duration, int addedWeight, const ModifierOrigin& origin)
      : NumbersModifier(origin, duration, false), weight(static_cast<float>(addedWeight)) {}

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    // Both stats are looked up before the first Add, so a failing lookup can't leave just one of
    // them changed.
    Stats& knockdownWeight = RequireTargetStats(StatsType::KnockdownWeight);
    Add(RequireTargetStats(StatsType::KnockbackWeight), weight);
    Add(knockdownWeight, weight);
  }

 private:
  const float weight;
};

class WeightModifier final : public NumbersModifier {
 public:
  // The type says which weight to change; the record supplies the level and the duration.
  WeightModifier(const KnockbackWeightModifierConfig& weightConfig, StatsType weightType,
                 const ModifierOrigin& origin)
      : NumbersModifier(origin, weightConfig.duration, true), config(weightConfig), type(weightType) {}

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    Stats* const stats = FindTargetStats(type);
    // A target without this weight is left as it is, though the modifier still runs its time.
    if (stats == nullptr) return;
    // Adds the distance to the wanted level, measured once on attaching. If the level is worth 3
    // and the stat stands at 1.25, trunc gives 1 and 2 is added, so the fraction of 0.25 survives.
    // For a stat above the level the difference is negative and lowers it.
    Add(*stats, WeightLevelMethods::ToFloat(config.ShowWeightLevel()) - std::trunc(stats->BakedFloatValue()));
  }

 private:
  const KnockbackWeightModifierConfig& config;
  const StatsType type;
};

class ImmuneModifier final : public NumbersModifier {
 public:
  ImmuneModifier(const ImmuneModifierConfig& config, const ModifierOrigin& origin)
      : NumbersModifier(origin, config.duration, true) {}

 protected:
  // Adds 1 rather than setting a flag, so overlapping immunities count up: of two, one still holds
  // after the other has ended.
  void OnDelayedAttachAsMain(Skills::Character&) override { Add(RequireTargetStats(StatsType::Immune), 1); }
};

}  // namespace

void StatsModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("statsType", statsType);
  members("statsModifierOperator", statsModifierOperator);
  members("statsModifierValue", statsModifierValue);
  members("duration", duration);
}

std::shared_ptr<Modifier> StatsModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<StatsModifier>(*this, origin);
}

void MoveSpeedModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("percentage", percentage);
}

std::shared_ptr<Modifier> MoveSpeedModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<MoveSpeedModifier>(*this, origin);
}

void SuperArmorModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("weightIncrement", weightIncrement);
}

std::shared_ptr<Modifier> SuperArmorModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // The record gives a difference in levels, which is converted here because ArmorModifier adds
  // plain values.
  const int weight = WeightLevelMethods::ConvertDeltaLevelToDeltaValue(weightIncrement);
  return std::make_shared<ArmorModifier>(duration, weight, origin);
}

void WeakArmorModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("weightIncrement", weightIncrement);
}

std::shared_ptr<Modifier> WeakArmorModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  const int weight = WeightLevelMethods::ConvertDeltaLevelToDeltaValue(weightIncrement);
  // The minus turns a positive increment into a loss: a converted value of 2 takes 2 from both
  // weights.
  return std::make_shared<ArmorModifier>(duration, -weight, origin);
}

void KnockbackWeightModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
  members("weight", weight);
}

std::shared_ptr<Modifier> KnockbackWeightModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // The record's weight type is resolved here, once, and handed over as the stat to change.
  return std::make_shared<WeightModifier>(*this, ShowWeightType(), origin);
}

void ImmuneModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("duration", duration);
}

std::shared_ptr<Modifier> ImmuneModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<ImmuneModifier>(*this, origin);
}

}  // namespace Modifiers
