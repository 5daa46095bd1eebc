/*
 * Stores the two limits and has the camera controller on the same object frame the picture anew
 * after a setter has stored its value or the component is enabled.
 */
#include "engine/camera/camera_boundaries.h"

#include "engine/camera/camera_controller.h"
#include "engine/scene/field_list.h"

namespace Engine {

void CameraBoundaries::SetLeft(float x) {
  left = x;
  Object().Require<CameraController>().Reframe();
}

void CameraBoundaries::SetRight(float x) {
  right = x;
  Object().Require<CameraController>().Reframe();
}

void CameraBoundaries::Fields(FieldList& fields) {
  fields("left", left);
  fields("right", right);
}

void CameraBoundaries::OnEnabled() { Object().Require<CameraController>().Reframe(); }

}  // namespace Engine
