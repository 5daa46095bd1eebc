/*
 * Builds trees of scene objects from JSON, for a template as for each root of a scene file. One
 * builder serves one tree and works in passes: AddObject makes or copies objects and attaches
 * components, FindParts settles which objects their part fields refer to, ReadFields fills in the
 * fields, and StackMade lays out what had to be made. The list of described components links the
 * passes and points into the parsed JSON, which therefore has to outlive the build. While a
 * builder runs it is the current one, through which ObjectNamed resolves names.
 */
#include "engine/scene/template.h"

#include "engine/json/json.h"
#include "engine/math/rotation.h"
#include "engine/scene/component_names.h"
#include "engine/scene/field_list.h"
#include "engine/scene/layers.h"
#include "engine/scene/template_parts.h"
#include "engine/scene/tree_copy.h"

namespace Engine {
namespace {

// What isn't said stays as it was.
glm::vec3 ReadVector(const JsonValue& value, glm::vec3 vector) {
  // A pair leaves z alone: [5, 6] read over (1, 2, 3) gives (5, 6, 3).
  if (value.Kind() == JsonKind::Array && value.Items().size() == 2) {
    return {ReadJson<glm::vec2>(value), vector.z};
  }
  RecordAccessOf<glm::vec3>.Read(value, &vector);
  return vector;
}

}  // namespace

// Turns one description into a sleeping tree.
class TemplateBuilder {
 public:
  static void AddRoot(const JsonValue& description, Scene& scene) {
    TemplateBuilder builder;
    builder.AddObject(description, nullptr, &scene);
    // References can name any object of the tree, so they wait until all of it is there.
    for (std::size_t i = 0; i < builder.described.size(); ++i) builder.FindParts(builder.described[i]);
    for (const Described& one : builder.described) builder.ReadFields(one);
    builder.parts.StackMade();
  }

  static TemplateBuilder* Current() { return current; }

  // Starts at the object of the component in hand, which FindParts and ReadFields note in reading
  // before they resolve names. The climb ends at the root of the tree, so one root of a scene
  // can't name objects of another.
  SceneObject& Nearest(const JsonValue& name) const {
    for (SceneObject* object = &reading->Object(); object != nullptr; object = object->Parent()) {
      if (SceneObject* const found = FindBelow(*object, name.Text())) return *found;
      if (object->name == name.Text()) return *object;
    }
    name.Fail(fmt::format("There is no object '{}' in the template", name.Text()));
  }

 private:
  struct Described {
    Component* component;
    const JsonValue* fields;  // none for one that was made for a part
    bool isInherited;         // from the template that the object is a copy of
  };

  // Builders nest like the templates they load: the destructor brings back the one before, also
  // when a failure unwinds the build.
  TemplateBuilder() : outer(std::exchange(current, this)) {}
  ~TemplateBuilder() { current = outer; }
  TemplateBuilder(const TemplateBuilder&) = delete;
  TemplateBuilder& operator=(const TemplateBuilder&) = delete;

  void AddObject(const JsonValue& description, SceneObject* parent, Scene* scene) {
    const JsonValue* const base = description.Find("template");
    std::unique_ptr<SceneObject> owned =
        base == nullptr ? std::make_unique<SceneObject>("") : CopyTree(Load(*base).Root());
    SceneObject& object = *owned;
    object.Join(std::move(owned), parent, scene);
    // The layer from above comes before the description, so that a "layer" given there wins.
    if (parent != nullptr) ChangeLayer(object, parent->Layer());
    Describe(object, description);
  }

  const Template& Load(const JsonValue& path) {
    bases.push_back(ReadJson<std::shared_ptr<Template>>(path));
    if (bases.back() == nullptr) path.Reject("the path of a template");
    return *bases.back();
  }

  // Serves new and inherited objects alike, so it changes only what the description names. Each
  // read also adds its name to the list that AllowOnly gets at the end. Layer comes before
  // children, because an added child takes the layer that its parent has by then.
  void Describe(SceneObject& object, const JsonValue& description) {
    std::vector<std::string_view> known{"template"};
    const auto read = [&](std::string_view name, const auto& take) {
      known.push_back(name);
      if (const JsonValue* const value = description.Find(name)) value->Guard([&] { take(*value); });
    };
    Transform& transform = object.transform;
    read("name", [&](const JsonValue& value) { object.name = value.Text(); });
    read("tag", [&](const JsonValue& value) { object.tag = value.Text(); });
    read("layer",
         [&](const JsonValue& value) { ChangeLayer(object, Layers::Current().Index(value.Text())); });
    read("active", [&](const JsonValue& value) { object.switchedOn = value.Bool(); });
    read("position", [&](const JsonValue& value) {
      transform.SetLocalPosition(ReadVector(value, transform.LocalPosition()));
    });
    read("rotation", [&](const JsonValue& value) {
      // Goes through degrees so that a rotation given as [x, y] keeps the z angle.
      const glm::vec3 degrees = DegreesFromRotation(transform.LocalRotation());
      transform.SetLocalRotation(RotationFromDegrees(ReadVector(value, degrees)));
    });
    read("scale",
         [&](const JsonValue& value) { transform.SetLocalScale(ReadVector(value, transform.LocalScale())); });
    read("components", [&](const JsonValue& value) { DescribeComponents(object, value); });
    read("children", [&](const JsonValue& value) { DescribeChildren(object, value); });
    description.AllowOnly(known);
  }

  // What lies on another layer than the object above it does so on purpose.
  static void ChangeLayer(SceneObject& object, int layer) {
    // Noted before the change, as the children are compared with it: from layer 0 to 5 a child on
    // 0 follows, while one on 3 stays with all below it.
    const int before = object.Layer();
    object.SetLayer(layer);
    for (const auto& child : object.children) {
      if (child->Layer() == before) ChangeLayer(*child, layer);
    }
  }

  // Only children that were there at the start are matched by name. Those added here aren't, so
  // two new ones may share a name.
  void DescribeChildren(SceneObject& object, const JsonValue& children) {
    const std::size_t inherited = object.children.size();
    for (const JsonValue& child : children.Items()) {
      const JsonValue* const name = child.Find("name");
      // Worked out anew each time, since adding a child can invalidate earlier iterators.
      const auto end = object.children.begin() + static_cast<std::ptrdiff_t>(inherited);
      const auto known = std::find_if(object.children.begin(), end, [&](const auto& one) {
        return name != nullptr && one->name == name->Text();
      });
      if (known == end) {
        AddObject(child, &object, nullptr);
      } else if (const JsonValue* const base = child.Find("template")) {
        base->Fail(fmt::format("'{}' is there already and can't become a copy", (*known)->name));
      } else {
        Describe(**known, child);
      }
    }
  }

  // An entry describes an inherited component further or attaches a new one. Its fields wait for
  // the later passes, as they may refer to objects that aren't there yet.
  void DescribeComponents(SceneObject& object, const JsonValue& components) {
    const std::size_t inherited = object.components.size();
    for (const JsonValue& fields : components.Members()) {
      const ComponentType* const type = FindComponentType(fields.Name());
      if (type == nullptr) fields.Fail(fmt::format("There is no component '{}'", fields.Name()));
      Component* const known = Undescribed(object, inherited, *type);
      Component& component = known == nullptr ? object.Attach(type->make(), *type) : *known;
      described.push_back({&component, &fields, known != nullptr});
    }
  }

  // Of several inherited ones of a type the first description means the first, and so on.
  Component* Undescribed(const SceneObject& object, std::size_t inherited, const ComponentType& type) const {
    // With two inherited components of a type, the first two entries describe them in order and a
    // third finds none, so a new one is attached.
    for (std::size_t i = 0; i < inherited; ++i) {
      Component* const component = object.components[i].get();
      const auto isIt = [&](const Described& one) { return one.component == component; };
      if (&component->Type() == &type && std::none_of(described.begin(), described.end(), isIt))
        return component;
    }
    return nullptr;
  }

  // The present state goes in as the value of "enabled", so it stays when the description doesn't
  // mention it.
  void ReadFields(const Described& one) {
    if (one.fields == nullptr) return;
    reading = one.component;
    FieldList fields;
    one.component->Fields(fields);
    bool enabled = one.component->IsSwitchedOn();
    fields("enabled", enabled);
    ReadMembers(*one.fields, fields);
    one.component->SwitchOn(enabled);
  }

  // Takes its entry by value, because adding to described below can move the elements. AddRoot
  // counts by index for the same reason, and so reaches the added entries too.
  void FindParts(const Described one) {
    FieldList fields;
    one.component->Fields(fields);
    for (const FieldList::PartField& field : fields.PartFields()) {
      const JsonValue* const given = one.fields == nullptr ? nullptr : one.fields->Find(field.name);
      // Silence about an inherited component leaves its part as it is. For a new one the part is
      // found by the field's name or made.
      if (given == nullptr && one.isInherited) continue;
      reading = one.component;
      const std::vector<SceneObject*> found =
          given == nullptr ? parts.FindOrMake(field, one.component->Object()) : Named(*given);
      for (std::size_t i = 0; i < found.size(); ++i) {
        const std::size_t before = found[i]->components.size();
        field.take(field.field, i, *found[i]);
        // A component that is made for a part has parts of its own.
        for (std::size_t k = before; k < found[i]->components.size(); ++k) {
          described.push_back({found[i]->components[k].get(), nullptr, false});
        }
      }
    }
  }

  // The order of a list decides the index at which each object is taken.
  std::vector<SceneObject*> Named(const JsonValue& value) const {
    if (value.Kind() == JsonKind::Text) return {&Nearest(value)};
    std::vector<SceneObject*> objects;
    for (const JsonValue& name : value.Items()) objects.push_back(&Nearest(name));
    return objects;
  }

  static inline TemplateBuilder* current = nullptr;

  TemplateBuilder* const outer;  // reading a template can lead to another
  std::vector<Described> described;
  TemplateParts parts;
  std::vector<std::shared_ptr<Template>> bases;  // kept, since one is often used many times
  const Component* reading = nullptr;
};

SceneObject& ObjectNamed(const JsonValue& name) {
  if (TemplateBuilder::Current() == nullptr) name.Fail("Only templates and scenes have objects to refer to");
  return TemplateBuilder::Current()->Nearest(name);
}

// The parsed JSON is a temporary that lives until AddRoot returns, long enough for the pointers
// into it.
std::shared_ptr<Template> Template::Read(const std::string& content) {
  const std::shared_ptr<Template> result(new Template);
  TemplateBuilder::AddRoot(ParseJson(content, UnknownMembers::Reject), result->scene);
  return result;
}

SceneFile::SceneFile(const std::string& content) : objects(ParseJson(content, UnknownMembers::Reject)) {}

void SceneFile::BuildRoot(std::size_t index, Scene& scene) const {
  TemplateBuilder::AddRoot(objects.Items().at(index), scene);
}

}  // namespace Engine
