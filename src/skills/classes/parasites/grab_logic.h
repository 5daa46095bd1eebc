#pragma once

#include <glm/gtc/quaternion.hpp>

#include "entity_world/movement/direction.h"
#include "skills/classes/parasites/character5004_skill1.h"
#include "skills/classes/parasites/parasite_slots.h"

class MovementComponent;

namespace Skills {

// Holds a parasite on a joint of its prey. It takes one of the slots there until it lets go.
class GrabLogic final : public Loopable {
 public:
  // Fails when the model doesn't have the joint.
  GrabLogic(const Character5004Skill1::Info& info, const Character& caster, ParasiteSlots& slots,
            ParasiteSlots::Slot& slot);

  void Update(float dt) override { elapsed += dt; }
  void LateUpdate(float dt) override;
  void Interrupt() override { Release(); }
  void OnSkillEnd() override { Release(); }
  bool IsFinished() const override { return elapsed >= info.grabDuration; }

 private:
  void DrawNear();
  void TurnWithJoint(float dt);
  void Release();

  const Character5004Skill1::Info& info;  // the skill's
  std::shared_ptr<MovementComponent> movement;
  Engine::Ref<ParasiteSlots> slots;
  ParasiteSlots::Slot& slot;  // lives as long as the slots
  Engine::Ref<Engine::SceneObject> joint;

  const glm::quat originalOrientation;
  const Direction facingDirection;
  const float initialRadius;
  float elapsed = 0;
  float radiusReductionElapsed = 0;
  float orientationTransitionElapsed = 0;
  bool released = false;
};

}  // namespace Skills
