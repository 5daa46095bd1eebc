#pragma once

#include "engine/json/json_value.h"
#include "engine/resources/resource_field.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_manager.h"

namespace Engine {

// A file that describes a tree of objects:
//   name, tag, layer, active, position, rotation (degrees), scale; all may be left out
//   components: type name -> authored fields
//   children: more of the same
// It sleeps: its components can be read, and Instantiate makes live copies of it.
class Template final : public Resource {
 public:
  static std::shared_ptr<Template> Read(const std::string& content);

  SceneObject& Root() const { return *scene.roots.front(); }

 private:
  Template() : scene("Template") {}

  Scene scene;
};

template <>
struct Mapping<std::shared_ptr<Template>> : ResourceField<Template> {};

// A scene's file: the list of its root objects, each as in a template.
class SceneFile final : public Resource {
 public:
  explicit SceneFile(const std::string& content);

  std::size_t RootCount() const { return objects.Items().size(); }
  // Adds the root at an index, with all below it, to a sleeping scene.
  void BuildRoot(std::size_t index, Scene& scene) const;

 private:
  JsonValue objects;
};

}  // namespace Engine
