/*
 * Starts new components and calls the frame's hooks on the running ones. OnRunning puts a
 * component on the animation roll at once, but on the update rolls only when it has started; until
 * then it waits for Start. Hooks may switch, add or end components during a walk, so a Roll blanks
 * who leaves and sets newcomers aside until its next Call.
 */
#include "engine/scene/component_passes.h"

#include "engine/core/guarded.h"
#include "engine/scene/scene_object.h"

namespace Engine {

void ComponentPasses::OnRunning(Component& component) {
  if (component.Type().animates) animations.Join(component);
  if (component.started) {
    Admit(component);
  } else {
    waiting.push_back(component);
  }
}

void ComponentPasses::OnHalted(Component& component) {
  if (component.Type().updates) updates.Leave(component);
  if (component.Type().animates) animations.Leave(component);
  if (component.Type().updatesLate) lateUpdates.Leave(component);
}

void ComponentPasses::Admit(Component& component) {
  if (component.Type().updates) updates.Join(component);
  if (component.Type().updatesLate) lateUpdates.Join(component);
}

void ComponentPasses::Start() {
  // Starting one can make others; they start in the same pass.
  for (std::size_t i = 0; i < waiting.size(); ++i) {
    // A copy, because hooks can make `waiting` grow and move its entries. It is checked again
    // below, since starting the objects above can end it.
    const Ref<Component> next = waiting[i];
    if (!next) continue;
    StartAbove(next->Object().Parent());
    if (next) Start(*next);
  }
  waiting.clear();
}

void ComponentPasses::StartAbove(const SceneObject* object) {
  if (object == nullptr) return;
  // Going up before the loop starts the topmost object's components first.
  StartAbove(object->Parent());
  for (std::size_t i = 0; i < object->components.size(); ++i) Start(*object->components[i]);
}

void ComponentPasses::Start(Component& component) {
  if (component.started || !component.running) return;
  // Set before the hook, so that a component switched off and on inside it goes straight to its
  // rolls and doesn't wait again.
  component.started = true;
  // Before the hook, which may hide the component, show it again or end it.
  Admit(component);
  Guarded(&component.Object(), [&] { component.OnStarted(); });
}

void ComponentPasses::Roll::Join(Component& component) { joining.push_back({component.number, &component}); }

void ComponentPasses::Roll::Leave(Component& component) {
  const auto byNumber = [](const Entry& entry, std::uint64_t number) { return entry.number < number; };
  const auto place = std::lower_bound(entries.begin(), entries.end(), component.number, byNumber);
  if (place != entries.end() && place->component == &component) {
    // Erasing would shift the entries under a running walk. If 5 leaves 3, 5, 8, its empty place
    // stays and the walk still reaches 8.
    place->component = nullptr;
    hasGaps = true;
  }
  std::erase_if(joining, [&](const Entry& entry) { return entry.component == &component; });
}

void ComponentPasses::Roll::Call(void (Component::*hook)()) {
  Settle();
  for (std::size_t i = 0; i < entries.size(); ++i) {
    Component* const component = entries[i].component;
    if (component != nullptr) Guarded(&component->Object(), [&] { (component->*hook)(); });
  }
}

void ComponentPasses::Roll::Settle() {
  // Gaps go before the merge: who left and came back would otherwise have two entries of one
  // number, and Leave might find the empty one.
  if (hasGaps) std::erase_if(entries, [](const Entry& entry) { return entry.component == nullptr; });
  hasGaps = false;
  if (joining.empty()) return;
  const auto inOrder = [](const Entry& a, const Entry& b) { return a.number < b.number; };
  std::sort(joining.begin(), joining.end(), inOrder);
  const auto middle = entries.insert(entries.end(), joining.begin(), joining.end());
  // Entries 2, 7 and newcomers 9, 4 become 2, 4, 7, 9, so who returns gets its old place in the
  // order.
  std::inplace_merge(entries.begin(), middle, entries.end(), inOrder);
  joining.clear();
}

}  // namespace Engine
