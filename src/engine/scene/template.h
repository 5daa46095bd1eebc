#pragma once

#include "engine/json/json_value.h"
#include "engine/resources/resource_field.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_manager.h"

namespace Engine {

// A file that describes a tree of objects. It sleeps: its components can be read, and Instantiate makes live
// copies of it. Each object may have
//   name, tag
//   layer        that of the object above unless it says otherwise
//   active       false: switched off
//   position     [x, y] or [x, y, z], as all vectors; colours are [r, g, b, a]
//   rotation     in degrees
//   scale
//   components   type name -> authored fields (field_list.h), and "enabled": false for one that is
//                switched off
//   children     more of the same
//   template     the path of another template, of which this object is a copy. What else is said here changes
//                it: components of the same type and children of the same name are described further, others
//                are added.
//
//   {
//     "name": "PausePopup",
//     "components": { "UI.Panel": {}, "PausePopup": { "title": "lb_title" } },
//     "children": [
//       { "name": "lb_title", "position": [0, 200], "components": { "UI.Label": { "size": [600, 60] } } },
//       {
//         "template": "UIPrefabs/Elements/Button",
//         "name": "btn_resume",
//         "children": [{ "name": "label", "components": { "LocalizedLabel": { "key": "RESUME" } } }]
//       }
//     ]
//   }
//
// A field that refers to an object names it, or "btn_resume/label" for something below it. Of several with
// that name it means the nearest: below its own object first, then below the one above it, and so on. Parts
// that a component needs and the file neither has nor names are made and lie in a stack, so that
// {"components": {"PausePopup": {}}} is a layout to begin with.
//
// Whatever is misspelt or doesn't fit is a failure that names the file, the line and the column.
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
