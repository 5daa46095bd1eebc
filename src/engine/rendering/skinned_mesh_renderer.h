#pragma once

#include <string_view>
#include <vector>

#include "engine/rendering/renderer.h"
#include "engine/rendering/shape.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// Draws flat shapes whose points follow the joints of a model.
class SkinnedMeshRenderer final : public Renderer {
 public:
  static constexpr std::string_view TypeName = "Engine.SkinnedMeshRenderer";

  std::vector<Shape> shapes;
  // Whoever puts a part on another model gives it that one's joints. What belongs to a missing bone follows
  // the root bone, and without one the renderer's own object.
  std::vector<Ref<SceneObject>> bones;
  Ref<SceneObject> rootBone;

  // The joints of the same names, or none, in place of its bones. The root bone stays.
  void FollowJoints(const SceneObject& skeleton);

  void Draw(Drawing& drawing) const override;

  void Fields(FieldList& fields) override;

 private:
  mutable std::vector<Plane> planes;  // only its memory lasts
};

}  // namespace Engine
