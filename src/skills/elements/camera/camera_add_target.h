#pragma once

#include <memory>

#include "engine/camera/camera_controller.h"
#include "skills/framework/loopable.h"

namespace Skills {

struct AddTargetFx;
struct BaseEvent;
class Character;
class Environment;

// Lets the camera follow a joint of the first enemy too. However it ends, the camera is back to what it was.
class CameraAddTarget final : public Loopable {
 public:
  CameraAddTarget(const BaseEvent& ef, Environment& environment, Character& caster);

  void Start() override;  // fails without an enemy that has the joint
  void Update(float dt) override { elapsed += dt; }
  void LateUpdate(float dt) override;
  void Interrupt() override { CleanUp(); }
  void OnSkillEnd() override { CleanUp(); }
  bool IsFinished() const override;

 private:
  void CleanUp();

  std::shared_ptr<const AddTargetFx> atf;
  Environment& environment;
  Engine::Ref<Character> caster;
  float elapsed = 0;
  Engine::Ref<Engine::CameraController> cameraController;
  std::shared_ptr<Engine::CameraTarget> cameraTarget;        // the enemy's joint; none after the end
  std::shared_ptr<Engine::CameraTarget> casterCameraTarget;  // the first that was there before, if any
  glm::vec2 originalInfluence{0, 0};                         // of that one
};

}  // namespace Skills
