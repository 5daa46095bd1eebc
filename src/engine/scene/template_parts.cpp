/*
 * Resolves paths of names below an object, and finds or makes the parts that components need.
 * FindOrMake has each part it makes noted in a list, which StackMade later lays out owner by owner
 * and empties.
 */
#include "engine/scene/template_parts.h"

#include "engine/core/console.h"
#include "engine/ui/layout/stack.h"

namespace Engine {
namespace {

// A count of 0 means a single part under the plain name; "button" with 3 gives button1, button2
// and button3.
std::vector<std::string> OwnNames(const FieldList::PartField& field) {
  if (field.count == 0) return {std::string(field.name)};
  std::vector<std::string> names;
  for (std::size_t i = 1; i <= field.count; ++i) names.push_back(fmt::format("{}{}", field.name, i));
  return names;
}

}  // namespace

SceneObject* FindBelow(const SceneObject& object, std::string_view path) {
  const std::size_t slash = path.find('/');
  SceneObject* const first = object.FindDescendant(path.substr(0, slash));
  if (first == nullptr || slash == std::string_view::npos) return first;
  return FindBelow(*first, path.substr(slash + 1));
}

std::vector<SceneObject*> TemplateParts::FindOrMake(const FieldList::PartField& field, SceneObject& owner) {
  std::vector<SceneObject*> parts;
  for (std::string& name : OwnNames(field)) {
    SceneObject* const found = owner.FindDescendant(name);
    parts.push_back(found == nullptr ? &Make(owner, std::move(name)) : found);
  }
  return parts;
}

SceneObject& TemplateParts::Make(SceneObject& owner, std::string name) {
  // A layout to begin with means it, any other has misspelt the name.
  if (Console::Exists())
    Console::Current().Info(fmt::format("'{}' has no part '{}': an empty one was made", owner.name, name));
  auto object = std::make_unique<SceneObject>(std::move(name));
  SceneObject& part = *object;
  part.SetLayer(owner.Layer());
  part.Join(std::move(object), &owner, nullptr);
  made.push_back(&part);
  return part;
}

// Those of one owner together. The innermost first, since they make their owners larger.
void TemplateParts::StackMade() {
  // If a1 and a2 were made for one owner and then b1 and b2 below a1, b1 and b2 are stacked first,
  // then a1 and a2. The stable partition keeps the order among siblings, and each round removes at
  // least the last part, so the loop ends.
  while (!made.empty()) {
    const SceneObject* const owner = made.back()->Parent();
    const auto isElsewhere = [&](const SceneObject* part) { return part->Parent() != owner; };
    const auto first = std::stable_partition(made.begin(), made.end(), isElsewhere);
    const std::vector<SceneObject*> siblings(first, made.end());
    made.erase(first, made.end());
    if (siblings.size() > 1) Stack(siblings);
  }
}

}  // namespace Engine
