#pragma once

#include <glm/glm.hpp>
#include <memory>

#include "engine/scene/scene_object.h"
#include "skills/framework/loopable.h"

class Request;

namespace Skills {

struct BaseEvent;
class Character;
class Environment;
struct JumpTowardTargetAction;

// The caster jumps at the first enemy: to a distance, or at a joint of its model, where the jump ends.
class JumpTowardTarget final : public Loopable {
 public:
  JumpTowardTarget(const BaseEvent& ef, Character& caster, Environment& environment);

  void Start() override;
  void Update(float dt) override { elapsed += dt; }
  void LateUpdate(float dt) override;
  void Interrupt() override;
  bool IsFinished() const override;

 private:
  glm::vec2 JointPoint() const;
  bool HasArrived() const;

  std::shared_ptr<const JumpTowardTargetAction> jtta;
  Engine::Ref<Character> caster;
  Environment& environment;
  float duration;
  float elapsed = 0;
  bool isInterrupted = false;
  bool isAtJoint;
  Engine::Ref<Engine::SceneObject> joint;
  std::shared_ptr<Request> jumpRequest;  // none without an enemy
};

}  // namespace Skills
