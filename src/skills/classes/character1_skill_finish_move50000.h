#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

#include "skills/classes/finish_move_skill.h"
#include "skills/classes/parts/moment.h"

class MovementComponent;

namespace Engine {
class CameraController;
}

namespace Skills {

// The hero rides a joint of the boss for a while and leaps off again.
class Character1SkillFinishMove50000 final : public FinishMoveSkill {
 public:
  struct Info : FinishMoveSkill::Info {
    std::string attachmentJoint;
    glm::vec3 offset{0, 0, 0};  // from the joint, in its own space
    glm::vec3 upAxis{0, 0, 0};  // of the joint; the hero's head points there
    // Frames.
    int attachmentFrame = 0;
    int attachmentDuration = 0;  // of the way onto the joint
    int detachmentFrame = 0;
    // For a while the camera follows the hero's height at another pace.
    int cameraFrame = 0;
    float camYSmoothness = 0;
    int cameraDuration = 0;

    void Members(Engine::MemberList& members);
  };

  explicit Character1SkillFinishMove50000(const SkillDependencies& dependencies);

  void OnCast(Character& character) override;
  void OnPreFinish(Character& character) override;

 protected:
  void OnUpdate(float dt) override;
  void OnLateUpdate(float dt) override;

 private:
  enum class State { JumpTowardTarget, Attached, Detached };

  void Attach();
  void Ride(float dt);
  void Detach();
  void SetFallable(bool isFallable) const;
  Engine::CameraController& Camera() const;

  const Info& info;
  Moment cameraChange;
  Moment cameraReturn;
  Moment attachment;
  Moment detachment;

  State state = State::JumpTowardTarget;
  std::shared_ptr<MovementComponent> movement;
  Engine::Ref<Engine::SceneObject> joint;
  glm::quat originalOrientation{1, 0, 0, 0};
  float originalSmoothness = 0;
  glm::vec3 positionAtAttachment{0, 0, 0};
  float attachElapsed = 0;
};

}  // namespace Skills
