/*
 * Sets the level of a modifier against the weight of its target and decides what is left of it.
 * Staggers and stuns pass whole or not at all. The knock-up kinds face up to two tests, first the
 * weight that resists lifting, then the knockback weight; passing only the second turns the throw
 * into a newly built stagger. Other types pass through as they came.
 */
#include "modifiers/damage/modifier_gate.h"

#include <cmath>

#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/families/knock_up/blast.h"

namespace Modifiers {
namespace {

// Who doesn't have the weight counts as light.
float WeightOf(const Entity& target, StatsType weight) {
  const Stats* const stats = target.Require<StatsComponent>().CharacterStats().FindStats(weight);
  return stats == nullptr ? WeightLevelMethods::ToFloat(WeightLevelMethods::MIN) : stats->BakedFloatValue();
}

bool Beats(WeightLevel hit, const Entity& target, StatsType weight) {
  return WeightLevelMethods::IsEffectiveAgainst(hit, WeightLevelMethods::From(WeightOf(target, weight)));
}

bool LiftsOff(const KnockUpModifierConfig& knockUp, const Entity& target) {
  if (knockUp.ShowModifierType() != ModifierConfigs::ModifierType::Ragdoll) {
    return Beats(knockUp.ShowLevel(), target, StatsType::KnockdownWeight);
  }
  // Who has no weight for it can't be grabbed at all.
  const bool canBeGrabbed =
      target.Require<StatsComponent>().CharacterStats().FindStats(StatsType::RagdollWeight) != nullptr;
  return canBeGrabbed && Beats(knockUp.ShowLevel(), target, StatsType::RagdollWeight);
}

// The heavier the target, the shorter and quicker it is pushed.
float PushFactor(const Entity& target) {
  // Weight 0 gives 1, weight 200 gives exp(-1), about 0.37: a roll of 4 then becomes a push of
  // about 1.47.
  return static_cast<float>(
      std::exp(static_cast<double>(WeightOf(target, StatsType::KnockbackWeight) / -200)));
}

std::shared_ptr<const ModifierInfo> StaggerInstead(const KnockUpModifierConfig& knockUp,
                                                   const Entity& target) {
  const auto stagger = std::make_shared<StaggerModifierConfig>();
  stagger->weightLevel = knockUp.weightLevel;
  stagger->modifierDuration = knockUp.lieToIdleDuration;
  if (const auto* const thrown = dynamic_cast<const ThrowModifierConfig*>(&knockUp)) {
    stagger->movement = thrown->movement;
    // False for a Launcher only. StaggerModifier reads the flag to choose between the hard and the
    // soft clip.
    stagger->interruptTargetSkill = knockUp.ShowModifierType() != ModifierConfigs::ModifierType::Launcher;
  }
  // One factor scales distance and time alike, so the average speed of the push stays that of the
  // roll.
  if (const auto* const blast = dynamic_cast<const BlastModifierConfig*>(&knockUp)) {
    const float factor = PushFactor(target);
    stagger->distance = blast->rollDistance * factor;
    stagger->movementDuration = blast->rollDuration * factor;
  }
  return std::make_shared<ModifierInfo>(stagger);
}

}  // namespace

std::shared_ptr<const ModifierInfo> WeighAgainst(const Entity& target,
                                                 const std::shared_ptr<const ModifierInfo>& info) {
  switch (info->ShowType()) {
    case ModifierType::Stagger:
    case ModifierType::Stun: {
      const WeightLevel level = info->ConfigAs<StaggerModifierConfig>().ShowLevel();
      return Beats(level, target, StatsType::KnockbackWeight) ? info : nullptr;
    }
    case ModifierType::Launcher:
    case ModifierType::Blast:
    case ModifierType::Knockdown:
    case ModifierType::Ragdoll: {
      // The cast to a reference throws std::bad_cast for any other config, so these four types
      // must carry a KnockUpModifierConfig.
      const auto& knockUp = dynamic_cast<const KnockUpModifierConfig&>(info->Config());
      if (LiftsOff(knockUp, target)) return info;
      // A target without a ragdoll weight gets here too: it can't be grabbed, but it can still
      // stagger.
      if (!Beats(knockUp.ShowLevel(), target, StatsType::KnockbackWeight)) return nullptr;
      return StaggerInstead(knockUp, target);
    }
    default:
      return info;
  }
}

}  // namespace Modifiers
