#pragma once

#include <glm/gtc/quaternion.hpp>
#include <memory>

#include "engine/scene/ref.h"
#include "skills/config/actions/rotation_action.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
class Character;
class Environment;

// Turns the caster's model by an angle or toward a direction. Then the caster moves on the way that the data
// says.
class Rotation final : public Loopable {
 public:
  Rotation(const BaseEvent& ef, Character& caster, Environment& environment);  // fails off the timeline

  void Update(float dt) override;
  void Interrupt() override;  // the model stands upright again
  bool IsFinished() const override { return elapsed >= duration; }

 private:
  void TurnByAngle(float progress);
  void ChooseDestination();
  void TurnToDestination(float progress);
  void SetMovingDirection();
  glm::vec3 WayToEnemy() const;

  std::shared_ptr<const RotationAction> ra;
  Engine::Ref<Character> caster;
  Environment& environment;
  float duration;
  Engine::Easing interpolator;

  // One of the two.
  std::shared_ptr<const RotationAction::DeltaRotationMode> deltaRotationMode;
  std::shared_ptr<const RotationAction::DestinationRotationMode> destinationRotationMode;

  float elapsed = 0;
  bool isFirstUpdate = true;
  float previousAngle = 0;
  glm::quat originalOrientation{1, 0, 0, 0};
  glm::quat destinationQuaternion{1, 0, 0, 0};
};

}  // namespace Skills
