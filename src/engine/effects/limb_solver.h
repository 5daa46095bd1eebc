#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// How far a joint may be bent away from how its model was made.
class RotationLimit final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.RotationLimit";

  glm::vec3 axis{1, 0, 0};  // the way that the limb runs, in the joint's own space
  float degrees = 180;

  void Apply();

  void Fields(FieldList& fields) override;
  void OnCreated() override;

 private:
  glm::quat rest{1, 0, 0, 0};
};

// While it runs, it bends a limb on top of the pose that its clips give it, so that the limb's end reaches
// the target. A target that is too far away is pointed at.
class LimbSolver final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.LimbSolver";

  std::vector<Ref<SceneObject>> bones;  // from the root to the end, each below the one before it
  glm::vec3 target{0};                  // in the world

  void Fields(FieldList& fields) override;
  void LateUpdate() override;

 private:
  void Reach();
  void BendTowardsTarget();
  void Turn();

  std::vector<glm::vec3> places;  // where the bones are to be
  std::vector<float> lengths;     // from each to the next
};

}  // namespace Engine
