#pragma once

#include "engine/scene/field_list.h"

namespace Engine {

// Of "btn_close/label" the label that lies below the button, however deep.
SceneObject* FindBelow(const SceneObject& object, std::string_view path);

// Finds the parts that the components of one template need, and makes those that its file doesn't have.
class TemplateParts {
 public:
  // The file may give other names than the field's own. Returns the components that were made.
  std::vector<Component*> Fill(const FieldList::PartField& field, SceneObject& owner, const JsonValue* given);

  // At last, when everything has its size.
  void StackMade();

 private:
  SceneObject& FindOrMake(SceneObject& owner, const std::string& path);
  SceneObject& Make(SceneObject& owner, std::string name);

  std::vector<SceneObject*> made;
};

}  // namespace Engine
