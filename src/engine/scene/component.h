#pragma once

#include <cstdint>
#include <memory>
#include <type_traits>
#include <typeinfo>

#include "engine/scene/ref.h"

namespace Engine {

class Component;
class FieldList;
class SceneObject;

// What the scene knows of a class of components.
struct ComponentType {
  const std::type_info& info;
  std::unique_ptr<Component> (*make)();  // none for a class whose constructor needs arguments
  bool updates;
  bool updatesLate;
  bool animates;
  std::size_t index;  // counts up from 0 over all types
};

// A piece of a scene object: data, behaviour or both. The scene calls its hooks; a hook that fails is
// reported, and the frame goes on.
class Component : public Tracked {
 public:
  SceneObject& Object() const { return *object; }
  const ComponentType& Type() const { return *type; }

  // Lists the fields that a template file may set, once for reading, copying and wiring.
  virtual void Fields(FieldList&) {}

  // Its own switch, and whether it runs: its object must be active too.
  bool IsSwitchedOn() const { return switchedOn; }
  void SwitchOn(bool on);
  bool IsRunning() const { return running; }
  bool HasStarted() const { return started; }

  // When its object is active for the first time; once.
  virtual void OnCreated() {}
  // When it begins and ceases to run, inside the call that switches it or its object.
  virtual void OnEnabled() {}
  virtual void OnDisabled() {}
  // Once, before its first update; parents before children.
  virtual void OnStarted() {}
  // Every frame while it runs, in order of creation.
  virtual void Update() {}
  // After all updates, for what late updates should find in place, such as a figure's joints. Also in the
  // frame in which the component appears, before it has started.
  virtual void Animate() {}
  virtual void LateUpdate() {}
  // While it runs, inside the call that moves its object to another layer.
  virtual void OnLayerChanged(int /*oldLayer*/) {}
  // When it is destroyed, alone or with its object, if it was ever created.
  virtual void OnDestroyed() {}

  virtual void OnApplicationPause() {}
  virtual void OnApplicationResume() {}
  virtual void OnApplicationQuit() {}

 private:
  friend class ComponentPasses;
  friend class SceneManager;
  friend class SceneObject;

  SceneObject* object = nullptr;
  const ComponentType* type = nullptr;
  std::uint64_t number = 0;  // counts up with every component that is made
  bool switchedOn = true;
  bool created = false;
  bool started = false;
  bool running = false;
  bool destroyed = false;
};

std::size_t NextComponentTypeIndex();

template <class T>
const ComponentType& ComponentTypeOf() {
  static const ComponentType type = [] {
    std::unique_ptr<Component> (*make)() = nullptr;
    if constexpr (std::is_default_constructible_v<T>) {
      make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
    }
    // A hook that nobody on the way down from Component overrides still has Component's own type.
    using Hook = void (Component::*)();
    return ComponentType{typeid(T),
                         make,
                         !std::is_same_v<decltype(&T::Update), Hook>,
                         !std::is_same_v<decltype(&T::LateUpdate), Hook>,
                         !std::is_same_v<decltype(&T::Animate), Hook>,
                         NextComponentTypeIndex()};
  }();
  return type;
}

}  // namespace Engine
