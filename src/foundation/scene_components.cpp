/*
 * Calls Engine::NameComponent once for each component type listed, all in one function. A
 * component that is added to this group needs its header included and a line of its own here.
 */
#include "foundation/scene_components.h"

#include "engine/scene/component_names.h"
#include "foundation/scene/application_handler.h"
#include "foundation/scene/attachments.h"
#include "foundation/scene/camera_follower.h"
#include "foundation/scene/persistent_scene_object.h"

void NameFoundationSceneComponents() {
  Engine::NameComponent<ApplicationHandler>();
  Engine::NameComponent<BackGroundAutoResize>();
  Engine::NameComponent<CameraFollower>();
  Engine::NameComponent<PersistentSceneObject>();
  Engine::NameComponent<RotateToFaceCamera>();
  Engine::NameComponent<RotationDisplay>();
  Engine::NameComponent<RotationKeeper>();
  Engine::NameComponent<SortingLayerHelper>();
  Engine::NameComponent<WorldPositionDisplay>();
}
