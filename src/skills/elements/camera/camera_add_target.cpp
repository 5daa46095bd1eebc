/*
 * Adds an enemy's joint to the camera's targets for a set time and meanwhile changes the influence
 * of the first target. Start remembers what it changed, Update counts the time, and LateUpdate
 * calls CleanUp once the duration is over. Interrupt and OnSkillEnd lead to the same CleanUp.
 */
#include "skills/elements/camera/camera_add_target.h"

#include "foundation/not_null_reference.h"
#include "foundation/scene/util_method.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

CameraAddTarget::CameraAddTarget(const BaseEvent& ef, Environment& world, Character& castingCharacter)
    : atf(RecordAs<AddTargetFx>(RecordAs<CameraAction>(ef.action)->fx)),
      environment(world),
      caster(castingCharacter) {}

void CameraAddTarget::Start() {
  // Both checks come before the camera is touched, so a missing enemy or joint leaves it as it
  // was.
  const Character* const enemy = environment.FindEnemy(*caster);
  NotNullReference::Check(enemy, "The enemy for the camera");
  Engine::SceneObject* const joint = UtilMethod::FindDeepChild(enemy->SceneObject(), atf->joint);
  NotNullReference::Check(joint, atf->joint);

  cameraController = environment.GetCamera().Object().Require<Engine::CameraController>();
  // Must be read before AddTarget, so that it cannot be the target added here.
  casterCameraTarget = cameraController->FirstTarget();
  if (casterCameraTarget != nullptr) {
    originalInfluence = std::exchange(casterCameraTarget->influence, {atf->curInfX, atf->curInfY});
  }
  // The data has these two the other way round.
  const glm::vec2 influence{atf->influenceY, atf->influenceX};
  cameraTarget = cameraController->AddTarget(*joint, influence, atf->translationDuration);
}

void CameraAddTarget::LateUpdate(float) {
  if (IsFinished()) CleanUp();
}

bool CameraAddTarget::IsFinished() const { return elapsed >= atf->duration; }

// May run several times, or before Start: cameraTarget is null then and nothing happens. Without
// that check a later call would write the old influence again, over whatever another element has
// set since.
void CameraAddTarget::CleanUp() {
  if (cameraTarget == nullptr) return;
  if (cameraController) cameraController->RemoveTarget(cameraTarget);
  if (casterCameraTarget != nullptr) casterCameraTarget->influence = originalInfluence;
  cameraTarget = nullptr;
}

}  // namespace Skills
