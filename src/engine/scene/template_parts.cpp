#include "engine/scene/template_parts.h"

#include "engine/json/json.h"
#include "engine/ui/layout/stack.h"

namespace Engine {
namespace {

std::vector<std::string> OwnNames(const FieldList::PartField& field) {
  if (field.count == 0) return {std::string(field.name)};
  std::vector<std::string> names;
  for (std::size_t i = 1; i <= field.count; ++i) names.push_back(fmt::format("{}{}", field.name, i));
  return names;
}

std::vector<std::string> GivenNames(const JsonValue& value) {
  if (value.Kind() == JsonKind::Text) return {value.Text()};
  return ReadJson<std::vector<std::string>>(value);
}

}  // namespace

SceneObject* FindBelow(const SceneObject& object, std::string_view path) {
  const std::size_t slash = path.find('/');
  SceneObject* const first = object.FindDescendant(path.substr(0, slash));
  if (first == nullptr || slash == std::string_view::npos) return first;
  return FindBelow(*first, path.substr(slash + 1));
}

std::vector<Component*> TemplateParts::Fill(const FieldList::PartField& field, SceneObject& owner,
                                            const JsonValue* given) {
  std::vector<Component*> added;
  const std::vector<std::string> names = given == nullptr ? OwnNames(field) : GivenNames(*given);
  for (std::size_t i = 0; i < names.size(); ++i) {
    SceneObject& part = FindOrMake(owner, names[i]);
    const std::size_t before = part.components.size();
    field.take(field.field, i, part);
    for (std::size_t k = before; k < part.components.size(); ++k) added.push_back(part.components[k].get());
  }
  return added;
}

SceneObject& TemplateParts::FindOrMake(SceneObject& owner, const std::string& path) {
  if (SceneObject* const found = FindBelow(owner, path)) return *found;
  const std::size_t slash = path.rfind('/');
  if (slash == std::string::npos) return Make(owner, path);
  return Make(FindOrMake(owner, path.substr(0, slash)), path.substr(slash + 1));
}

SceneObject& TemplateParts::Make(SceneObject& owner, std::string name) {
  auto object = std::make_unique<SceneObject>(std::move(name));
  SceneObject& part = *object;
  part.SetLayer(owner.Layer());
  part.Join(std::move(object), &owner, nullptr);
  made.push_back(&part);
  return part;
}

// Those of one owner together. The innermost first, since they make their owners larger.
void TemplateParts::StackMade() {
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
