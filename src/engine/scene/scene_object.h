#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/transform.h"

namespace Engine {

struct Scene;

enum class Place { KeepInWorld, KeepInParent };
enum class Search { Active, All };

// A named place in the scene's tree that carries components. Its scene owns it; others hold a Ref.
class SceneObject final : public Tracked {
 public:
  explicit SceneObject(std::string objectName);
  ~SceneObject() override;

  std::string name;
  std::string tag;
  Transform transform;

  // The tree.
  SceneObject* Parent() const { return parent; }
  // None makes it a root of its scene. What is being destroyed stays where it is, and what comes under it
  // goes too.
  void SetParent(SceneObject* newParent, Place place = Place::KeepInWorld);
  std::size_t ChildCount() const { return children.size(); }
  SceneObject& Child(std::size_t index) const { return *children.at(index); }
  SceneObject* FindChild(std::string_view childName) const;
  SceneObject* FindDescendant(std::string_view childName) const;  // a direct child first, then depth first
  bool IsWithin(const SceneObject& ancestor) const;               // true for itself too

  // The layer that its colliders lie on, and whose cameras draw it.
  int Layer() const { return layer; }
  void SetLayer(int newLayer);
  void SetLayerOfAll(int newLayer);  // its own and of all below it

  // Activity: an object is active when it and all above it are switched on, in a live scene.
  bool IsSwitchedOn() const { return switchedOn; }
  bool IsActive() const { return active; }
  void SetActive(bool on);

  // Components. Asking for a base class or an interface finds what derives from it, the first added first.
  template <class T, class... Args>
  T& Add(Args&&... args);
  template <class T>
  T* Find() const;
  template <class T>
  T& Require() const;  // fails, naming the type, when there is none

  // The same over the tree: itself first, then in hierarchy order or upwards.
  template <class T>
  T* FindInChildren(Search search = Search::Active) const;
  template <class T>
  std::vector<T*> FindAllInChildren(Search search = Search::Active) const;
  template <class T>
  T* FindInParents() const;

 private:
  friend class Component;
  friend class ComponentPasses;
  friend class SceneManager;
  friend class TreeCopy;
  friend class TemplateBuilder;
  friend class TemplateParts;

  Component& Attach(std::unique_ptr<Component> component, const ComponentType& type);
  void RefreshActivity();
  static void RefreshActivityOf(const std::vector<std::unique_ptr<SceneObject>>& objects);
  void Run(Component& component);
  void Halt(Component& component);
  void MarkDestroyed();
  void TellDestroyed();
  void TellDestroyed(Component& component);
  void VanishAll();
  SceneObject* FindActive(std::string_view wanted) const;
  Scene* HomeScene() const;
  std::vector<std::unique_ptr<SceneObject>>& Siblings() const;
  std::unique_ptr<SceneObject> Leave();
  void Join(std::unique_ptr<SceneObject> self, SceneObject* newParent, Scene* newScene);
  [[noreturn]] void FailMissing(const std::type_info& type) const;
  template <class T, class Visit>
  bool VisitInChildren(Search search, const Visit& visit) const;

  SceneObject* parent = nullptr;
  Scene* scene = nullptr;  // set for a root only
  std::vector<std::unique_ptr<SceneObject>> children;
  std::vector<std::unique_ptr<Component>> components;
  int layer = 0;
  bool switchedOn = true;
  bool active = false;
  bool destroyed = false;
};

// A new object: under a parent, or as a root of the active scene.
SceneObject& NewObject(std::string name, SceneObject* parent = nullptr);

// A whole copy of a tree, be it a template's or a live one: authored fields as they are, references into the
// tree pointing into the copy. Under a parent it keeps its place relative to it, and the parent is set
// before any hook runs.
SceneObject& Instantiate(const SceneObject& original, SceneObject* parent = nullptr);

// Take effect at the end of the frame; a second call is nothing.
void Destroy(SceneObject& object);
void Destroy(Component& component);
// For the few that can't wait: hooks run and Refs end inside the call. The memory still lasts for the frame.
void DestroyImmediate(SceneObject& object);

// A component as a T, or none. Where a T lies inside a component depends on the component's class alone, so
// each pair of classes is compared once.
template <class T>
T* ComponentAs(Component& component, const ComponentType& type) {
  constexpr std::ptrdiff_t unknown = -1, unrelated = -2;
  static std::vector<std::ptrdiff_t> offsets;
  if (type.index >= offsets.size()) offsets.resize(type.index + 1, unknown);
  std::ptrdiff_t& offset = offsets[type.index];
  char* const start = reinterpret_cast<char*>(&component);
  if (offset == unknown) {
    T* const found = dynamic_cast<T*>(&component);
    offset = found == nullptr ? unrelated : reinterpret_cast<char*>(found) - start;
  }
  return offset == unrelated ? nullptr : reinterpret_cast<T*>(start + offset);
}

template <class T, class... Args>
T& SceneObject::Add(Args&&... args) {
  return static_cast<T&>(Attach(std::make_unique<T>(std::forward<Args>(args)...), ComponentTypeOf<T>()));
}

template <class T>
T* SceneObject::Find() const {
  for (const auto& component : components) {
    if (T* const found = ComponentAs<T>(*component, component->Type())) return found;
  }
  return nullptr;
}

template <class T>
T& SceneObject::Require() const {
  if (T* const found = Find<T>()) return *found;
  FailMissing(typeid(T));
}

template <class T, class Visit>
bool SceneObject::VisitInChildren(Search search, const Visit& visit) const {
  if (search == Search::Active && !active) return false;
  for (const auto& component : components) {
    T* const found = ComponentAs<T>(*component, component->Type());
    if (found != nullptr && visit(*found)) return true;
  }
  for (const auto& child : children) {
    if (child->VisitInChildren<T>(search, visit)) return true;
  }
  return false;
}

template <class T>
T* SceneObject::FindInChildren(Search search) const {
  T* first = nullptr;
  VisitInChildren<T>(search, [&](T& found) { return (first = &found) != nullptr; });
  return first;
}

template <class T>
std::vector<T*> SceneObject::FindAllInChildren(Search search) const {
  std::vector<T*> all;
  VisitInChildren<T>(search, [&](T& found) { return all.push_back(&found), false; });
  return all;
}

template <class T>
T* SceneObject::FindInParents() const {
  for (const SceneObject* object = this; object != nullptr; object = object->parent) {
    if (T* const found = object->Find<T>()) return found;
  }
  return nullptr;
}

}  // namespace Engine
