#pragma once

#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "support/fight_test.h"

// What a mover's stats and loadout say, for tests to change.
struct MoverTraits final : MovementTraits {
  float moveSpeed = 4;
  bool isImmovable = false;
  bool isFallable = true;
  ::RotationMode rotationMode = ::RotationMode::ScaleX;
  float gravity = -16;

  float MoveSpeed() const override { return moveSpeed; }
  float BakedMoveSpeedToBaseSpeedRatio() const override { return 1; }
  bool IsImmovable() const override { return isImmovable; }
  bool IsFallable() const override { return isFallable; }
  ::RotationMode RotationMode() const override { return rotationMode; }
  Engine::Promise<float> Gravity() const override { return Engine::Promise<float>::Resolved(gravity); }
};

// Characters that can do nothing but move. Their spheres have a radius of 0.5, and the feet touch the ground
// when the character stands on it.
class MoverTest : public FightTest {
 protected:
  MoverTest();

  MovementComponent& AddMover(const glm::vec2& position, const MoverTraits& traits = {});
  MovementComponent& AddMover(const glm::vec2& position, std::shared_ptr<MoverTraits> traits);
};
