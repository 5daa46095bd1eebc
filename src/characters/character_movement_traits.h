#pragma once

#include <memory>

#include "entity_world/movement/movement_component.h"

class Stats;
class StatsComponent;
enum class StatsType;

namespace Skills {
class EquippedSkillsComponent;
}

// How a character moves, by its stats as they are now and by the jump in its loadout.
class CharacterMovementTraits final : public MovementTraits {
 public:
  // Fails without one of the stats.
  CharacterMovementTraits(std::shared_ptr<const StatsComponent> characterStats,
                          std::shared_ptr<const Skills::EquippedSkillsComponent> loadout);

  float MoveSpeed() const override;
  float BakedMoveSpeedToBaseSpeedRatio() const override;
  bool IsImmovable() const override;
  bool IsFallable() const override;
  ::RotationMode RotationMode() const override { return rotationMode; }
  Engine::Promise<float> Gravity() const override;

 private:
  const Stats& FindStats(StatsType type) const;

  std::shared_ptr<const StatsComponent> stats;
  std::shared_ptr<const Skills::EquippedSkillsComponent> equippedSkills;
  const Stats& moveSpeed;
  const Stats& immovable;
  const Stats& fallable;
  ::RotationMode rotationMode;
};
