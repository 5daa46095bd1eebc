/*
 * Declares a two-phase motion for the movement component it shares: a straight flight to the aim,
 * then a swerve shaped by three control points. The settings are held by reference, so whoever
 * passes them must keep them alive for as long as this loopable runs.
 */
#pragma once

#include <array>
#include <glm/glm.hpp>
#include <memory>

#include "skills/classes/monsters/suicide_skill.h"

class MovementComponent;

namespace Skills {

// Flies straight at a point, and from there up along a curve.
class RushTowardDirection final : public Loopable {
 public:
  RushTowardDirection(std::shared_ptr<MovementComponent> movement, const glm::vec2& aimPosition,
                      const SuicideSkill::Info& info);

  void Update(float dt) override;
  bool IsFinished() const override { return isFinished; }

 private:
  void BeginSwerve();
  void Swerve(float dt);

  const SuicideSkill::Info& info;  // the skill's
  std::shared_ptr<MovementComponent> movement;
  glm::vec2 direction;
  float timeToReachAimPosition;
  float elapsed = 0;
  bool isAimPositionReached = false;
  std::array<glm::vec2, 3> controlPoints{};
  float elapsedOfSecondPhase = 0;
  bool isFinished = false;
};

}  // namespace Skills
