/*
 * Each draw turns the root and the bones into planes first and then hands all of them to every
 * shape.
 */
#include "engine/rendering/skinned_mesh_renderer.h"

#include "engine/scene/field_list.h"

namespace Engine {

void SkinnedMeshRenderer::FollowJoints(const SceneObject& skeleton) {
  for (Ref<SceneObject>& bone : bones) {
    if (bone) bone = skeleton.FindDescendant(bone->name);
  }
}

void SkinnedMeshRenderer::Draw(Drawing& drawing) const {
  const SceneObject& root = rootBone ? *rootBone : Object();
  planes.clear();
  // The root's plane comes first and a missing bone gets a copy of it, so plane i + 1 belongs to
  // bones[i].
  planes.emplace_back(root.transform);
  for (const Ref<SceneObject>& bone : bones) {
    planes.push_back(bone ? Plane(bone->transform) : planes.front());
  }
  for (const Shape& shape : shapes) DrawShape(shape, planes, LookOf(shape.material), drawing);
}

void SkinnedMeshRenderer::Fields(FieldList& fields) {
  Renderer::Fields(fields);
  fields("shapes", shapes);
  fields("bones", bones);
  fields("rootBone", rootBone);
}

}  // namespace Engine
