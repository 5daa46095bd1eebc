#pragma once

#include "engine/scene/field_list.h"

namespace Engine {

// Of "btn_close/label" the label that lies below the button, however deep.
SceneObject* FindBelow(const SceneObject& object, std::string_view path);

// Finds the parts that the components of one template need, called like their fields, and makes those that
// its file doesn't have.
class TemplateParts {
 public:
  std::vector<SceneObject*> FindOrMake(const FieldList::PartField& field, SceneObject& owner);

  // At last, when everything has its size.
  void StackMade();

 private:
  SceneObject& Make(SceneObject& owner, std::string name);

  std::vector<SceneObject*> made;
};

}  // namespace Engine
