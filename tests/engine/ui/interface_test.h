#pragma once

#include "engine/camera/camera.h"
#include "engine/scene/component_passes.h"
#include "engine/scene/scene_manager.h"
#include "engine/ui/add_child.h"
#include "engine/ui/panel.h"
#include "support/application_test.h"
#include "support/touch.h"

namespace Engine {

// An empty interface on a screen of 1280 x 720: a unit is a pixel, and the root's origin the screen's middle.
// What is added has started, and so hears touches at once.
class InterfaceTest : public ApplicationTest {
 protected:
  template <class T>
  T& Add(std::string name, const glm::vec2& place = {0, 0}, SceneObject* parent = nullptr) {
    SceneObject& object = AddChild(parent == nullptr ? root : *parent, std::move(name));
    object.transform.SetLocalPosition({place, 0});
    T& added = object.Add<T>();
    ComponentPasses::Current().Start();
    return added;
  }

  SceneObject& root = NewObject("UI");
  Camera& camera = root.Add<Camera>();
  Input& input = Input::Current();
};

}  // namespace Engine
