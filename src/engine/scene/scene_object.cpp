/*
 * Maintains the tree of objects and decides from it which components run. Ownership lies in the
 * list that Siblings returns, and an object moves by Leave followed by Join. Changes to switches,
 * parents or scenes end in RefreshActivity, which compares the wanted state with the current one
 * and passes a difference to Run or Halt and on to the children. Hooks are called in the middle of
 * this and may alter the same tree, so flags are set before a hook and read again after it.
 */
#include "engine/scene/scene_object.h"

#include "engine/core/guarded.h"
#include "engine/scene/component_passes.h"
#include "engine/scene/scene_manager.h"
#include "engine/scene/tree_copy.h"

namespace Engine {

std::size_t NextComponentTypeIndex() {
  static std::size_t count = 0;
  // Numbers run from 0 without gaps, which keeps the tables short that ComponentAs indexes by
  // them.
  return count++;
}

void Component::SwitchOn(bool on) {
  if (switchedOn == on) return;
  switchedOn = on;
  if (on) {
    // Does nothing while the object is inactive; the switch then takes effect when RefreshActivity
    // next turns the object on.
    object->Run(*this);
  } else {
    object->Halt(*this);
  }
}

SceneObject::SceneObject(std::string objectName) : name(std::move(objectName)) {}

SceneObject::~SceneObject() = default;

// ---- the tree ----

void SceneObject::SetParent(SceneObject* newParent, Place place) {
  if (newParent == parent || destroyed) return;
  // IsWithin is true for the object itself, so making it its own parent throws as well.
  if (newParent != nullptr && newParent->IsWithin(*this)) {
    throw ArgumentException(
        fmt::format("'{}' can't be put under its own descendant '{}'", name, newParent->name));
  }
  if (newParent != nullptr && newParent->destroyed) return DestroyImmediate(*this);
  // World values have to be read before Join changes the transform's parent. With KeepInParent
  // they go unused and the local values stay.
  const glm::vec3 position = transform.Position();
  const glm::quat rotation = transform.Rotation();
  const glm::vec3 scale = transform.Scale();
  Scene* const home = HomeScene();
  Join(Leave(), newParent, home);
  if (place == Place::KeepInWorld) {
    transform.SetPosition(position);
    transform.SetRotation(rotation);
    transform.SetScale(scale);
  }
  RefreshActivity();
}

void SceneObject::Join(std::unique_ptr<SceneObject> self, SceneObject* newParent, Scene* newScene) {
  parent = newParent;
  // Only roots carry a scene; HomeScene climbs to the root to find it. Parent and scene must both
  // be set before Siblings is called below, as it picks the list from them.
  scene = newParent == nullptr ? newScene : nullptr;
  transform.SetParent(newParent == nullptr ? nullptr : &newParent->transform);
  Siblings().push_back(std::move(self));
}

SceneObject* SceneObject::FindChild(std::string_view childName) const {
  for (const auto& child : children) {
    if (child->name == childName) return child.get();
  }
  return nullptr;
}

SceneObject* SceneObject::FindDescendant(std::string_view childName) const {
  // Checked at each level before going deeper: with children B and X, where B has an X of its own,
  // the direct X is found.
  if (SceneObject* const child = FindChild(childName)) return child;
  for (const auto& child : children) {
    if (SceneObject* const found = child->FindDescendant(childName)) return found;
  }
  return nullptr;
}

SceneObject* SceneObject::FindActive(std::string_view wanted) const {
  // Nothing below an inactive object can be active, so the whole branch is skipped.
  if (!active) return nullptr;
  if (name == wanted) return const_cast<SceneObject*>(this);
  for (const auto& child : children) {
    if (SceneObject* const found = child->FindActive(wanted)) return found;
  }
  return nullptr;
}

bool SceneObject::IsWithin(const SceneObject& ancestor) const {
  const SceneObject* object = this;
  while (object != nullptr && object != &ancestor) object = object->parent;
  return object != nullptr;
}

void SceneObject::SetLayer(int newLayer) {
  // The new value is in place before the hooks run. Components that aren't running get no call and
  // have to read the layer when they start.
  const int oldLayer = std::exchange(layer, newLayer);
  if (oldLayer == newLayer) return;
  for (std::size_t i = 0; i < components.size(); ++i) {
    if (components[i]->running) components[i]->OnLayerChanged(oldLayer);
  }
}

void SceneObject::SetLayerOfAll(int newLayer) {
  SetLayer(newLayer);
  for (const auto& child : children) child->SetLayerOfAll(newLayer);
}

Scene* SceneObject::HomeScene() const { return parent == nullptr ? scene : parent->HomeScene(); }

std::vector<std::unique_ptr<SceneObject>>& SceneObject::Siblings() const {
  return parent == nullptr ? scene->roots : parent->children;
}

// Parent and scene keep their old values, so the caller must set them through Join or clear them.
// The object has to be in its list: the result of the search is used unchecked.
std::unique_ptr<SceneObject> SceneObject::Leave() {
  auto& siblings = Siblings();
  const auto place =
      std::find_if(siblings.begin(), siblings.end(), [&](const auto& one) { return one.get() == this; });
  std::unique_ptr<SceneObject> self = std::move(*place);
  siblings.erase(place);
  return self;
}

// ---- activity ----

void SceneObject::SetActive(bool on) {
  switchedOn = on;
  RefreshActivity();
}

// Hooks may change anything meanwhile: activity is asked for again after each, and lists are walked by index.
void SceneObject::RefreshActivity() {
  const bool now =
      switchedOn && !destroyed && (parent == nullptr ? scene != nullptr && scene->live : parent->active);
  if (now == active) return;
  // Set before the hooks, so a nested call compares with the new state. If a hook flips it back,
  // that nested call has dealt with the components and this loop stops.
  active = now;
  for (std::size_t i = 0; i < components.size() && active == now; ++i) {
    if (now) {
      Run(*components[i]);
    } else {
      Halt(*components[i]);
    }
  }
  RefreshActivityOf(children);
}

void SceneObject::RefreshActivityOf(const std::vector<std::unique_ptr<SceneObject>>& objects) {
  for (std::size_t i = 0; i < objects.size();) {
    const SceneObject* const object = objects[i].get();
    // Say the list is A, B, C and a hook of B removes A. Slot 1 then holds C instead of B, so the
    // walk restarts at 0, passes B without effect and still reaches C.
    objects[i]->RefreshActivity();
    // A hook may have taken some away. Then all are asked again: it is nothing for those that had their turn.
    i = i < objects.size() && objects[i].get() == object ? i + 1 : 0;
  }
}

void SceneObject::Run(Component& component) {
  if (!active || component.destroyed) return;
  // Happens once, when the object is first active, even if the component itself is switched off.
  if (!component.created) {
    component.created = true;
    Guarded(this, [&] { component.OnCreated(); });
  }
  // OnCreated may have deactivated the object, destroyed or switched off the component, or started
  // it through a nested call, so everything is checked again.
  if (!active || component.destroyed || !component.switchedOn || component.running) return;
  component.running = true;
  ComponentPasses::Current().OnRunning(component);
  Guarded(this, [&] { component.OnEnabled(); });
}

void SceneObject::Halt(Component& component) {
  // Lets OnDisabled run only for a component that was started before.
  if (!component.running) return;
  component.running = false;
  ComponentPasses::Current().OnHalted(component);
  Guarded(this, [&] { component.OnDisabled(); });
}

// ---- components ----

Component& SceneObject::Attach(std::unique_ptr<Component> component, const ComponentType& type) {
  static std::uint64_t count = 0;
  Component& attached = *component;
  // Object, type and number are filled in before Run, because its hooks may use them. The number
  // grows with each attachment across all objects.
  attached.object = this;
  attached.type = &type;
  attached.number = ++count;
  components.push_back(std::move(component));
  Run(attached);
  return attached;
}

void SceneObject::FailMissing(const std::type_info& type) const {
  throw NullReferenceException(fmt::format("'{}' has no {}", name, DebugName(type)));
}

// ---- creation and destruction ----

SceneObject& NewObject(std::string name, SceneObject* parent) {
  return SceneManager::Current().Adopt(std::make_unique<SceneObject>(std::move(name)), parent);
}

SceneObject& Instantiate(const SceneObject& original, SceneObject* parent) {
  // The copy is still outside the live tree here; its hooks wait until Adopt has joined it.
  return SceneManager::Current().Adopt(CopyTree(original), parent);
}

// Only queued as a Ref: the object stays active until RemoveDestroyed, and the entry has no effect
// if it is gone by then.
void Destroy(SceneObject& object) { SceneManager::Current().doomed.push_back({object, nullptr}); }
void Destroy(Component& component) { SceneManager::Current().doomed.push_back({nullptr, component}); }
void DestroyImmediate(SceneObject& object) { SceneManager::Current().Remove(object); }

void SceneObject::MarkDestroyed() {
  destroyed = true;
  // The whole tree is marked before any hook runs, so Run refuses each of these components from
  // then on.
  for (const auto& component : components) component->destroyed = true;
  for (const auto& child : children) child->MarkDestroyed();
}

void SceneObject::TellDestroyed() {
  // An object's own components hear of it before those of its children. Walking by index allows
  // hooks to add to the lists.
  for (std::size_t i = 0; i < components.size(); ++i) TellDestroyed(*components[i]);
  for (std::size_t i = 0; i < children.size(); ++i) children[i]->TellDestroyed();
}

void SceneObject::TellDestroyed(Component& component) {
  // Once, also when the hook itself destroys what is above it.
  if (std::exchange(component.created, false)) Guarded(this, [&] { component.OnDestroyed(); });
}

void SceneObject::VanishAll() {
  // Each part has its own record for Refs, so ending the root's alone would leave Refs to children
  // and components valid.
  for (const auto& component : components) component->Vanish();
  for (const auto& child : children) child->VanishAll();
  Vanish();
}

}  // namespace Engine
