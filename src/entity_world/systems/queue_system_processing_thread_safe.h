#pragma once

#include <algorithm>
#include <deque>
#include <mutex>
#include <optional>
#include <utility>

#include "engine/core/exception.h"
#include "entity_world/systems/entity_system.h"

// Processes what any thread may queue, in that order and only so much in a pass. The queue belongs to the
// class `System`: all its instances work on the same one, and it goes with the last of them.
// Entities are queued by their unique ids, because they may be gone before their turn.
//   class PathSystem : public QueueSystemProcessingThreadSafe<PathSystem, PathRequest> { ... };
//   PathSystem::AddToQueue(request);
template <class System, class Item>
class QueueSystemProcessingThreadSafe : public EntitySystem {
 public:
  QueueSystemProcessingThreadSafe();
  ~QueueSystemProcessingThreadSafe() override;

  // All fail while the system has no instance.
  static void AddToQueue(Item item);
  static int QueueCount();
  static int GetQueueProcessingLimit();
  static void SetQueueProcessingLimit(int limit);

  void Process() override;

 protected:
  virtual void Process(Item item) = 0;

 private:
  struct QueueManager {
    std::deque<Item> queue;
    int entitiesToProcessEachFrame = 50;
    int refCount = 0;
  };

  template <class Work>
  static auto Locked(const Work& work);
  static std::optional<Item> TakeNext();

  // Statics, because other threads can't ask for what belongs to the application. The last instance empties
  // the manager.
  static inline std::mutex lockObject;
  static inline QueueManager manager;
};

template <class System, class Item>
QueueSystemProcessingThreadSafe<System, Item>::QueueSystemProcessingThreadSafe() {
  const std::lock_guard lock(lockObject);
  ++manager.refCount;
}

template <class System, class Item>
QueueSystemProcessingThreadSafe<System, Item>::~QueueSystemProcessingThreadSafe() {
  const std::lock_guard lock(lockObject);
  if (--manager.refCount == 0) manager = {};
}

template <class System, class Item>
void QueueSystemProcessingThreadSafe<System, Item>::AddToQueue(Item item) {
  Locked([&] { manager.queue.push_back(std::move(item)); });
}

template <class System, class Item>
int QueueSystemProcessingThreadSafe<System, Item>::QueueCount() {
  return Locked([] { return static_cast<int>(manager.queue.size()); });
}

template <class System, class Item>
int QueueSystemProcessingThreadSafe<System, Item>::GetQueueProcessingLimit() {
  return Locked([] { return manager.entitiesToProcessEachFrame; });
}

template <class System, class Item>
void QueueSystemProcessingThreadSafe<System, Item>::SetQueueProcessingLimit(int limit) {
  Locked([limit] { manager.entitiesToProcessEachFrame = limit; });
}

template <class System, class Item>
void QueueSystemProcessingThreadSafe<System, Item>::Process() {
  // Counted first: what is queued meanwhile waits for the next pass.
  for (int left = std::min(QueueCount(), GetQueueProcessingLimit()); left > 0; --left) {
    std::optional<Item> item = TakeNext();
    if (!item.has_value()) return;  // another instance was faster
    Process(*std::move(item));
  }
}

template <class System, class Item>
std::optional<Item> QueueSystemProcessingThreadSafe<System, Item>::TakeNext() {
  return Locked([]() -> std::optional<Item> {
    if (manager.queue.empty()) return std::nullopt;
    std::optional<Item> next = std::move(manager.queue.front());
    manager.queue.pop_front();
    return next;
  });
}

template <class System, class Item>
template <class Work>
auto QueueSystemProcessingThreadSafe<System, Item>::Locked(const Work& work) {
  const std::lock_guard lock(lockObject);
  if (manager.refCount == 0)
    throw Engine::KeyNotFoundException("The system's queue has no instance to process it");
  return work();
}
