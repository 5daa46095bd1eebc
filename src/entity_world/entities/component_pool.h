#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "entity_world/entities/component.h"

// A component whose objects are used again.
class ComponentPoolable : public IComponent {
 public:
  // Called each time its pool hands it out and takes it back.
  virtual void Initialize() {}
  virtual void CleanUp() {}

  int PoolId() const { return poolId; }

 private:
  friend class ComponentPool;

  int poolId = -1;  // its slot while a pool has handed it out
};

class IComponentPool {
 public:
  virtual ~IComponentPool() = default;

  virtual std::shared_ptr<ComponentPoolable> New() = 0;
  // It counts as in use until the next clean-up.
  virtual void ReturnObject(ComponentPoolable& component) = 0;
  virtual void CleanUp() = 0;
};

// The objects in use stand at the end of the slots, the free ones before them.
class ComponentPool : public IComponentPool {
 public:
  using Allocate = std::function<std::shared_ptr<ComponentPoolable>()>;

  // Objects are made when they are first needed. Grows by `resizePool` slots, if it may.
  ComponentPool(int initialSize, int resizePool, bool resizes, Allocate allocateFunc);

  std::shared_ptr<ComponentPoolable> New() override;
  void ReturnObject(ComponentPoolable& component) override;
  void CleanUp() override;

  int InvalidCount() const { return invalidCount; }  // free slots
  int ValidCount() const { return static_cast<int>(components.size()) - invalidCount; }
  int ResizeAmount() const { return resizeAmount; }
  ComponentPoolable& operator[](int index) const;  // the objects in use, from 0 to ValidCount

 private:
  void Grow();

  std::vector<std::shared_ptr<ComponentPoolable>> components;
  std::vector<ComponentPoolable*> invalidComponents;  // returned since the last clean-up
  Allocate allocate;
  int invalidCount;
  int resizeAmount;
  bool isResizeAllowed;
};

// A pool for several threads.
class ComponentPoolMultiThread : public IComponentPool {
 public:
  ComponentPoolMultiThread(int initialSize, int resizePool, bool resizes,
                           ComponentPool::Allocate allocateFunc);

  std::shared_ptr<ComponentPoolable> New() override;
  void ReturnObject(ComponentPoolable& component) override;
  void CleanUp() override;

  // The numbers may be out of date as soon as they are read.
  int InvalidCount() const { return pool.InvalidCount(); }
  int ValidCount() const { return pool.ValidCount(); }
  int ResizeAmount() const { return pool.ResizeAmount(); }
  ComponentPoolable& operator[](int index) const;

 private:
  ComponentPool pool;
  mutable std::mutex sync;
};
