#include "engine/scene/template.h"

#include "engine/json/json.h"
#include "engine/math/rotation.h"
#include "engine/scene/component_names.h"
#include "engine/scene/field_list.h"
#include "engine/scene/layers.h"

namespace Engine {
namespace {

std::map<std::string_view, const ComponentType*>& NamedComponents() {
  static std::map<std::string_view, const ComponentType*> types;
  return types;
}

// What a file says of an object itself; its components and children are read apart.
struct ObjectRecord {
  std::string name;
  std::string tag;
  std::string layer;
  bool active = true;
  glm::vec3 position{0, 0, 0};
  glm::vec3 rotation{0, 0, 0};
  glm::vec3 scale{1, 1, 1};

  void Members(MemberList& members) {
    members("name", name);
    members("tag", tag);
    members("layer", layer);
    members("active", active);
    members("position", position);
    members("rotation", rotation);
    members("scale", scale);
  }
};

}  // namespace

void AddComponentName(std::string_view name, const ComponentType& type) { NamedComponents()[name] = &type; }

const ComponentType& ComponentTypeNamed(std::string_view name) {
  const auto found = NamedComponents().find(name);
  if (found == NamedComponents().end())
    throw ArgumentException(fmt::format("There is no component '{}'", name));
  return *found->second;
}

class TemplateBuilder {
 public:
  // Adds a tree to a sleeping scene.
  static void AddRoot(const JsonValue& description, Scene& scene) {
    TemplateBuilder builder;
    builder.root = &builder.AddObject(description, nullptr, scene);
    // References can name any object of the tree, so they wait until all of it is there.
    for (const auto& [component, fields] : builder.described) builder.Wire(*component, fields);
  }

 private:
  SceneObject& AddObject(const JsonValue& description, SceneObject* parent, Scene& scene) {
    ObjectRecord record;
    MemberList members;
    record.Members(members);
    ReadMembers(description, members);

    auto owned = std::make_unique<SceneObject>(std::move(record.name));
    SceneObject& object = *owned;
    object.tag = std::move(record.tag);
    object.switchedOn = record.active;
    object.transform.SetLocalPosition(record.position);
    object.transform.SetLocalRotation(RotationFromDegrees(record.rotation));
    object.transform.SetLocalScale(record.scale);
    object.Join(std::move(owned), parent, &scene);
    if (!record.layer.empty()) {
      object.SetLayer(Layers::Current().Index(record.layer));
    } else if (parent != nullptr) {
      object.SetLayer(parent->Layer());
    }

    if (const JsonValue* const components = description.Find("components")) {
      for (const JsonValue& fields : components->Members()) {
        const ComponentType& type = ComponentTypeNamed(fields.Name());
        Component& component = object.Attach(type.make(), type);
        described.emplace_back(&component, &fields);
      }
    }
    if (const JsonValue* const children = description.Find("children")) {
      for (const JsonValue& child : children->Items()) AddObject(child, &object, scene);
    }
    return object;
  }

  void Wire(Component& component, const JsonValue* fields) {
    FieldList list;
    component.Fields(list);
    if (fields != nullptr) ReadMembers(*fields, list);
    for (const FieldList::Reference& reference : list.References()) {
      const JsonValue* const given = fields == nullptr ? nullptr : fields->Find(reference.name);
      SceneObject* const target = Target(component, reference, given);
      if (target != nullptr) Take(reference, *target);
    }
  }

  SceneObject* Target(Component& component, const FieldList::Reference& reference, const JsonValue* given) {
    SceneObject& owner = component.Object();
    if (!reference.isPart) return given == nullptr ? nullptr : FindNamed(given->Text());
    const std::string name(given == nullptr ? reference.name : given->Text());
    if (SceneObject* const found = owner.FindDescendant(name)) return found;
    auto made = std::make_unique<SceneObject>(name);
    SceneObject& part = *made;
    part.SetLayer(owner.Layer());
    part.Join(std::move(made), &owner, nullptr);
    return &part;
  }

  SceneObject* FindNamed(const std::string& name) const {
    if (root->name == name) return root;
    if (SceneObject* const found = root->FindDescendant(name)) return found;
    throw ArgumentException(fmt::format("There is no object '{}' in the template", name));
  }

  // A component that is made for a part has parts of its own.
  void Take(const FieldList::Reference& reference, SceneObject& target) {
    const std::size_t before = target.components.size();
    reference.type.take(reference.reference, target, reference.isPart);
    for (std::size_t i = before; i < target.components.size(); ++i) Wire(*target.components[i], nullptr);
  }

  SceneObject* root = nullptr;
  std::vector<std::pair<Component*, const JsonValue*>> described;
};

std::shared_ptr<Template> Template::Read(const std::string& content) {
  const std::shared_ptr<Template> result(new Template);
  TemplateBuilder::AddRoot(ParseJson(content), result->scene);
  return result;
}

SceneFile::SceneFile(const std::string& content) : objects(ParseJson(content)) {}

void SceneFile::BuildRoot(std::size_t index, Scene& scene) const {
  TemplateBuilder::AddRoot(objects.Items().at(index), scene);
}

}  // namespace Engine
