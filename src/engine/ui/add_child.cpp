/*
 * Sets the transform and layer of a child while it is still held by a unique_ptr, and only then
 * gives it to the scene manager; new objects and copied trees take the same path.
 */
#include "engine/ui/add_child.h"

#include "engine/scene/scene_manager.h"
#include "engine/scene/tree_copy.h"

namespace Engine {
namespace {

SceneObject& Adopt(std::unique_ptr<SceneObject> child, SceneObject& parent) {
  child->transform.SetLocalPosition({0, 0, 0});
  child->transform.SetLocalRotation({1, 0, 0, 0});
  child->transform.SetLocalScale({1, 1, 1});
  child->SetLayerOfAll(parent.Layer());
  return SceneManager::Current().Adopt(std::move(child), &parent);
}

}  // namespace

SceneObject& AddChild(SceneObject& parent, std::string name) {
  return Adopt(std::make_unique<SceneObject>(std::move(name)), parent);
}

SceneObject& AddChild(SceneObject& parent, const SceneObject& original) {
  return Adopt(CopyTree(original), parent);
}

}  // namespace Engine
