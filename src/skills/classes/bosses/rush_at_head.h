#pragma once

#include <glm/gtc/quaternion.hpp>

#include "engine/scene/ref.h"
#include "entity_world/movement/direction.h"
#include "skills/framework/loopable.h"

class MovementComponent;

namespace Skills {

class Character;

// The parts of a rush, for bodies that point where they fly.

// Straight up, ever slower.
class FlyUpRight final : public Loopable {
 public:
  FlyUpRight(const Character& caster, float distance, float duration);

  void Update(float dt) override;
  bool IsFinished() const override { return elapsed >= duration; }

 private:
  std::shared_ptr<MovementComponent> movement;
  const float distance;
  const float duration;
  float elapsed = 0;
  float traveled = 0;
};

// Turns from upright onto a target's head, and follows it for a while.
class AimAtHead final : public Loopable {
 public:
  AimAtHead(const Character& caster, Character& target, float duration);

  // Down once the target has got behind it, and never up; zero before the first update.
  const glm::vec2& DirectionTowardTarget() const { return directionTowardTarget; }

  void Update(float dt) override;
  bool IsFinished() const override { return elapsed >= duration; }

 private:
  glm::vec2 Head() const;

  std::shared_ptr<MovementComponent> movement;
  Engine::Ref<Character> target;
  glm::vec2 aimOffset{0, 0};  // of the head, from where the target stands
  const float duration;
  glm::quat from{1, 0, 0, 0};
  Direction facingDirectionAtStart;
  glm::vec2 directionTowardTarget{0, 0};
  float elapsed = 0;
};

// On and on, until somebody stops it.
class Rush final : public Loopable {
 public:
  Rush(Character& rushing, const glm::vec2& speed) : caster(rushing), velocity(speed) {}

  void Update(float dt) override;
  void Interrupt() override { isInterrupted = true; }
  bool IsFinished() const override { return false; }

 private:
  Engine::Ref<Character> caster;
  const glm::vec2 velocity;
  bool isInterrupted = false;
};

}  // namespace Skills
