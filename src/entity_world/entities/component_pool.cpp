/*
 * Hands out reusable components from one array, split by invalidCount into free slots in front and
 * objects in use behind. New moves the border down by one. ReturnObject only queues an object;
 * CleanUp later moves the border up past each queued one. In between, poolId must match the slot,
 * because CleanUp finds the object by it.
 */
#include "entity_world/entities/component_pool.h"

#include <fmt/format.h>

#include "engine/core/exception.h"

ComponentPool::ComponentPool(int initialSize, int resizePool, bool resizes, Allocate allocateFunc)
    : allocate(std::move(allocateFunc)),
      invalidCount(initialSize),
      resizeAmount(resizePool),
      isResizeAllowed(resizes) {
  if (initialSize <= 0) throw Engine::ArgumentException("initialSize must be at least 1.");
  if (resizePool <= 0) throw Engine::ArgumentException("resizePool must be at least 1.");
  if (!allocate) throw Engine::ArgumentException("allocateFunc is null");
  components.resize(static_cast<std::size_t>(initialSize));
}

// Takes the free slot next to the border: with 4 slots, all free, the first object gets slot 3 and
// the next slot 2. A slot that already holds an object from earlier use needs no allocation.
std::shared_ptr<ComponentPoolable> ComponentPool::New() {
  if (invalidCount == 0) Grow();
  std::shared_ptr<ComponentPoolable>& slot = components[static_cast<std::size_t>(invalidCount - 1)];
  if (slot == nullptr) slot = allocate();
  if (slot == nullptr)
    throw Engine::Exception("The pool's allocate method returned a null object reference.");
  slot->poolId = --invalidCount;
  slot->Initialize();
  return slot;
}

void ComponentPool::Grow() {
  if (!isResizeAllowed) {
    throw Engine::Exception(
        fmt::format("Limit Exceeded {}, and the pool was set to not resize.", components.size()));
  }
  // Runs only when no slot is free, so each one holds an object. New slots go in front, which
  // shifts the ids: with 4 in use and 2 added, 0 to 3 become 2 to 5.
  for (const auto& component : components) component->poolId += resizeAmount;
  components.insert(components.begin(), static_cast<std::size_t>(resizeAmount), nullptr);
  invalidCount += resizeAmount;
}

void ComponentPool::ReturnObject(ComponentPoolable& component) { invalidComponents.push_back(&component); }

void ComponentPool::CleanUp() {
  for (ComponentPoolable* const returned : invalidComponents) {
    // The lowest object in use fills the gap, so that the free slots stay together.
    std::shared_ptr<ComponentPoolable>& lowest = components[static_cast<std::size_t>(invalidCount++)];
    // With slots 2 to 4 in use and 3 returned, the object from slot 2 takes over id 3 and the two
    // swap places; slots 0 to 2 are then free. If the moved object is queued too, its updated id
    // still leads to it.
    lowest->poolId = returned->poolId;
    std::swap(lowest, components[static_cast<std::size_t>(returned->poolId)]);
    // Only after the swap, which needs the old id.
    returned->poolId = -1;
    returned->CleanUp();
  }
  invalidComponents.clear();
}

ComponentPoolable& ComponentPool::operator[](int index) const {
  if (index < 0 || index >= ValidCount()) {
    throw Engine::ArgumentException("The index must be less than or equal to ValidCount.");
  }
  // Counts from the border: with 3 free slots, index 0 is slot 3. Each New therefore raises the
  // index of the objects already in use by one.
  return *components[static_cast<std::size_t>(index + invalidCount)];
}

ComponentPoolMultiThread::ComponentPoolMultiThread(int initialSize, int resizePool, bool resizes,
                                                   ComponentPool::Allocate allocateFunc)
    : pool(initialSize, resizePool, resizes, std::move(allocateFunc)) {}

std::shared_ptr<ComponentPoolable> ComponentPoolMultiThread::New() {
  // This mutex isn't recursive, so the allocate function and the objects' Initialize and CleanUp
  // must not call the same pool.
  const std::lock_guard lock(sync);
  return pool.New();
}

void ComponentPoolMultiThread::ReturnObject(ComponentPoolable& component) {
  const std::lock_guard lock(sync);
  pool.ReturnObject(component);
}

void ComponentPoolMultiThread::CleanUp() {
  const std::lock_guard lock(sync);
  pool.CleanUp();
}

// The lock covers the lookup, not the use of the object afterwards.
ComponentPoolable& ComponentPoolMultiThread::operator[](int index) const {
  const std::lock_guard lock(sync);
  return pool[index];
}
