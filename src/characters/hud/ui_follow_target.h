#pragma once

#include <glm/glm.hpp>

#include "engine/camera/camera.h"

// Keeps a part of the interface over something in the world.
class UIFollowTarget final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "UIFollowTarget";

  // Set before the first frame. The cameras are the scene's main one and that of this object's layer, unless
  // they are set too.
  Engine::Ref<Engine::SceneObject> target;
  Engine::Ref<Engine::Camera> gameCamera;
  Engine::Ref<Engine::Camera> uiCamera;

  bool disableIfInvisible = true;     // stays where it was while the target is off the screen
  bool disableAffectVisible = false;  // leaves alone which of its children can be seen
  glm::vec3 offset{0};                // on the screen
  glm::vec3 offset3d{0};              // in the world

  void SetVisible(bool isShown);  // all its children

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void LateUpdate() override;

 private:
  bool isVisible = false;
};
