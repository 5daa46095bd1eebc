/*
 * Gives each camera group one camera object, built from a template on first request and kept in a
 * map for the application.
 */
#include "foundation/scene/camera_utils.h"

#include "engine/core/per_application.h"
#include "engine/resources/resources.h"
#include "engine/scene/template.h"
#include "engine/ui/add_child.h"

namespace CameraUtils {

Engine::SceneObject& GetCamera(CameraGroup cameraGroup) {
  static const Engine::PerApplication<std::map<CameraGroup, Engine::Ref<Engine::SceneObject>>> dictCamera;
  // A new group gets an empty reference here, so a first request and a camera that has since gone
  // take the same path below.
  Engine::Ref<Engine::SceneObject>& camera = (*dictCamera)[cameraGroup];
  if (!camera) {
    const auto prefab = Engine::Resources::Current().Require<Engine::Template>(GetCameraPath(cameraGroup));
    camera = Engine::AddChild(RootForCameras(), prefab->Root());
    // Set after adding, so the template's layer holds whatever layer the object got under its
    // parent.
    camera->SetLayer(prefab->Root().Layer());
  }
  return *camera;
}

std::string GetCameraPath(CameraGroup cameraGroup) {
  switch (cameraGroup) {
    case CameraGroup::UI_1:
      return "UIPrefabs/Camera/UI1";
    case CameraGroup::UI_2:
      return "UIPrefabs/Camera/UI2";
    case CameraGroup::None:
      break;
  }
  return "Undifined " + EnumText(cameraGroup);
}

}  // namespace CameraUtils
