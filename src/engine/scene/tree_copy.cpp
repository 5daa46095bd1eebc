/*
 * Copies a tree in two steps: first all objects and components, each noted beside its original,
 * then the components' fields. In the second step InCopy can turn a reference to something inside
 * the tree into one to its copy. The running copy is found through a static pointer, which the
 * destructor sets back, so copies can nest.
 */
#include "engine/scene/tree_copy.h"

#include "engine/scene/field_list.h"

namespace Engine {

class TreeCopy {
 public:
  TreeCopy() : outer(std::exchange(current, this)) {}
  ~TreeCopy() { current = outer; }
  TreeCopy(const TreeCopy&) = delete;
  TreeCopy& operator=(const TreeCopy&) = delete;

  static TreeCopy* Current() { return current; }

  std::unique_ptr<SceneObject> Copy(const SceneObject& original) {
    std::unique_ptr<SceneObject> tree = CopyObject(original);
    // References can point anywhere in the tree, so they wait until all of it is there.
    std::ranges::sort(copies, {}, &Pair::first);
    for (const auto& [from, to] : components) CopyFields(*from, *to);
    return tree;
  }

  // The binary search needs the order that Copy gives the list after the first step. Null and
  // whatever lies outside the tree aren't in the list and come back unchanged.
  Tracked* Of(Tracked* original) const {
    const auto inside = std::ranges::lower_bound(copies, original, {}, &Pair::first);
    return inside == copies.end() || inside->first != original ? original : inside->second;
  }

 private:
  std::unique_ptr<SceneObject> CopyObject(const SceneObject& original) {
    auto copy = std::make_unique<SceneObject>(original.name);
    copy->tag = original.tag;
    copy->SetLayer(original.Layer());
    copy->switchedOn = original.switchedOn;
    copy->transform.SetLocalPosition(original.transform.LocalPosition());
    copy->transform.SetLocalRotation(original.transform.LocalRotation());
    copy->transform.SetLocalScale(original.transform.LocalScale());
    copies.emplace_back(&original, copy.get());
    for (const auto& component : original.components) CopyComponent(*component, *copy);
    for (const auto& child : original.children) {
      std::unique_ptr<SceneObject> childCopy = CopyObject(*child);
      // Refers to the child itself, since childCopy hands over its ownership in the same call.
      SceneObject& joining = *childCopy;
      joining.Join(std::move(childCopy), copy.get(), nullptr);
    }
    return copy;
  }

  void CopyComponent(Component& original, SceneObject& owner) {
    // Without make there is no way to create the counterpart. The throw gives up the whole copy,
    // and the objects made so far are freed with their owning pointers.
    if (original.Type().make == nullptr) {
      throw NotSupportedException(fmt::format("'{}' can't be copied: {} needs arguments to be made",
                                              original.Object().name, DebugName(original.Type().info)));
    }
    Component& copy = owner.Attach(original.Type().make(), original.Type());
    copy.SwitchOn(original.IsSwitchedOn());
    copies.emplace_back(&original, &copy);
    components.emplace_back(&original, &copy);
  }

  static void CopyFields(Component& from, Component& to) {
    FieldList original, copy;
    from.Fields(original);
    to.Fields(copy);
    CopyMembers(original, copy);
  }

  static inline TreeCopy* current = nullptr;

  TreeCopy* const outer;  // a copy can be made in the midst of another
  using Pair = std::pair<const Tracked*, Tracked*>;
  std::vector<Pair> copies;  // by original, once the tree is there
  std::vector<std::pair<Component*, Component*>> components;
};

Tracked* InCopy(Tracked* original) {
  return TreeCopy::Current() == nullptr ? original : TreeCopy::Current()->Of(original);
}

// The temporary lives until Copy has returned, so the current copy stays set throughout.
std::unique_ptr<SceneObject> CopyTree(const SceneObject& original) { return TreeCopy().Copy(original); }

}  // namespace Engine
