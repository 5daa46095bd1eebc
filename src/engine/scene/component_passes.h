#pragma once

#include <vector>

#include "engine/core/application_part.h"
#include "engine/scene/component.h"

namespace Engine {

// The frame's walks over all running components: what is new starts, then the updates, the animations and the
// late updates.
class ComponentPasses : public ApplicationPart<ComponentPasses> {
 public:
  void Start();
  void Update() { updates.Call(&Component::Update); }
  void Animate() { animations.Call(&Component::Animate); }
  void LateUpdate() { lateUpdates.Call(&Component::LateUpdate); }

  // Told by the scene objects.
  void OnRunning(Component& component);
  void OnHalted(Component& component);

 private:
  // Components in order of creation. Who joins during a walk is called from the next one on; who leaves is
  // not called any more.
  class Roll {
   public:
    void Join(Component& component);
    void Leave(Component& component);
    void Call(void (Component::*hook)());

   private:
    // The number stays when the component leaves, so that the order can still be searched.
    struct Entry {
      std::uint64_t number;
      Component* component;
    };
    void Settle();

    std::vector<Entry> entries;
    std::vector<Entry> joining;
    bool hasGaps = false;
  };

  void StartAbove(const SceneObject* object);
  void Start(Component& component);
  void Admit(Component& component);

  std::vector<Ref<Component>> waiting;
  Roll updates;
  Roll animations;
  Roll lateUpdates;
};

}  // namespace Engine
