#pragma once

#include <string_view>

#include "engine/scene/component.h"
#include "engine/scene/transform.h"

namespace Engine {

// While it runs, its joint swings behind the model's movement, on top of the pose that the clips give it:
// hair, cloth, a limp limb. Switched off, the joint is back in its pose.
class SpringBone final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.SpringBone";

  glm::vec3 end{1, 0, 0};  // what swings, in the joint's own space
  float stiffness = 60;    // how strongly it is drawn back
  float damping = 6;       // how soon it comes to rest
  float gravity = 0;

  void Fields(FieldList& fields) override;
  void OnEnabled() override;
  void OnDisabled() override;
  void LateUpdate() override;

 private:
  glm::quat pose{1, 0, 0, 0};
  glm::quat bent{1, 0, 0, 0};
  glm::vec3 place{0};  // of the end, in the world
  glm::vec3 velocity{0};
};

}  // namespace Engine
