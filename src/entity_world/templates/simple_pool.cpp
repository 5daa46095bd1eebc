/*
 * Lends out copies of templates by path and takes them back for the next borrower. AddDefinition
 * sets up a path; Obtain hands out its first free copy, or makes one when none is free. MakeItem
 * records on a new copy how to put its parts back as they were made, and Return runs those steps
 * before it switches the copy off. The isOut flag alone tells a lent copy from a free one, so a
 * borrower may switch its object off without losing it.
 */
#include "entity_world/templates/simple_pool.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/rendering/renderer.h"

namespace {

// An effect may be at work on an object when its owner leaves. Where the whole stands is the next one's
// affair.
void KeepAsMade(Engine::SceneObject& object, SimplePoolItem& item) {
  const Engine::Transform& made = object.transform;
  const bool isWhole = &object == &item.Object();
  // The values are copied now, while the object is fresh. The object itself is held by a reference
  // that is checked at each return, since a child may be gone by then.
  item.AddDefaultCleanupProcedures([isWhole, object = Engine::Ref(object), isOn = object.IsSwitchedOn(),
                                    position = made.LocalPosition(), rotation = made.LocalRotation(),
                                    scale = made.LocalScale()] {
    if (!object) return;
    object->transform.SetLocalRotation(rotation);
    object->transform.SetLocalScale(scale);
    // The root's activity is left to Obtain and Return, which switch it on and off.
    if (isWhole) return;
    object->transform.SetLocalPosition(position);
    object->SetActive(isOn);
  });
  for (std::size_t i = 0; i < object.ChildCount(); ++i) KeepAsMade(object.Child(i), item);
}

SimplePoolItem& MakeItem(const Engine::Template& prefab) {
  Engine::SceneObject& object = Engine::Instantiate(prefab.Root());
  auto& item = object.Add<SimplePoolItem>();
  KeepAsMade(object, item);
  for (Engine::Component* const part : object.FindAllInChildren<Engine::Component>(Engine::Search::All)) {
    item.AddDefaultCleanupProcedures([part = Engine::Ref(part), isOn = part->IsSwitchedOn()] {
      if (part) part->SwitchOn(isOn);
    });
  }
  for (Engine::Renderer* const part : object.FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
    item.AddDefaultCleanupProcedures([renderer = Engine::Ref(part), materials = part->SharedMaterials()] {
      if (renderer) renderer->SetMaterials(materials);
    });
  }
  return item;
}

}  // namespace

void SimplePoolItem::AddDefaultCleanupProcedures(std::function<void()> procedure) {
  defaultCleanupProcedures.push_back(std::move(procedure));
}

void SimplePoolItem::AddCleanupProcedure(std::function<void()> procedure) {
  dynamicCleanupProcedures.push_back(std::move(procedure));
}

void SimplePoolItem::OnBeforeReturn() {
  // The defaults go first, so the one-off procedures find the object already put back.
  for (const auto& procedure : defaultCleanupProcedures) procedure();
  // Out of the list first, because a procedure may add one for the return after this.
  for (const auto& procedure : std::exchange(dynamicCleanupProcedures, {})) procedure();
}

void SimplePool::AddDefinition(Definition definition) {
  const std::string& path = definition.path;
  if (definition.prefab == nullptr) {
    throw Engine::ArgumentException(fmt::format("Definition with path {} has null prefab", path));
  }
  if (path.empty()) throw Engine::ArgumentException("Null or empty path");

  // A repeat with the same prefab pointer is dropped whole, its initialSize too: defined with 1
  // and again with 5, the path stays at 1.
  const Cache* const defined = FindCache(path);
  if (defined == nullptr) {
    caches.push_back({std::move(definition), {}});
  } else if (defined->definition.prefab != definition.prefab) {
    throw Engine::ArgumentException(
        fmt::format("Definition with path {} is duplicated with different prefab", path));
  }
}

void SimplePool::WarmUp() {
  for (const Cache& cache : caches) {
    // All are taken before the first goes back. Returned one by one, the same copy would be free
    // for each next Obtain, and an initialSize of 3 would make one copy instead of three.
    std::vector<SimplePoolItem*> obtained;
    for (int i = 0; i < cache.definition.initialSize; ++i) obtained.push_back(&Obtain(cache.definition.path));
    for (SimplePoolItem* const item : obtained) Return(*item);
  }
}

SimplePoolItem& SimplePool::Obtain(const std::string& path) {
  Cache* const cache = FindCache(path);
  if (cache == nullptr) {
    throw Engine::KeyNotFoundException(fmt::format("{}: Cannot find definition for path: '{}'", name, path));
  }

  std::erase_if(cache->items, [](const auto& item) { return !item; });  // those that went with their parents
  const auto free =
      std::find_if(cache->items.begin(), cache->items.end(), [](const auto& item) { return !item->isOut; });
  if (free == cache->items.end()) {
    SimplePoolItem& made = MakeItem(*cache->definition.prefab);
    made.isOut = true;
    cache->items.emplace_back(made);
    return made;
  }
  (*free)->isOut = true;
  (*free)->Object().SetActive(true);
  return **free;
}

void SimplePool::Return(SimplePoolItem& item) {
  item.OnBeforeReturn();
  item.Object().SetActive(false);
  // Comes last, so that a cleanup procedure that calls Obtain can't be handed this same object
  // halfway through.
  item.isOut = false;
}

// The pointer is good only until AddDefinition appends another path, which may move the caches.
SimplePool::Cache* SimplePool::FindCache(const std::string& path) {
  const auto found = std::find_if(caches.begin(), caches.end(),
                                  [&](const Cache& cache) { return cache.definition.path == path; });
  return found == caches.end() ? nullptr : &*found;
}

void SimplePool::Display::AddDefinition(Definition definition) {
  definitions.push_back(std::move(definition));
}

void SimplePool::Display::AddItem(const SimplePoolItem& item) { pool.emplace_back(item.Object()); }
