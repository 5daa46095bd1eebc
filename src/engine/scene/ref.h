#pragma once

#include <concepts>
#include <functional>
#include <utility>

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

namespace Engine {

// Base of what a Ref can point at. It may end for its Refs some time before its memory goes, or serve for
// something else afterwards.
class Tracked {
 public:
  Tracked() = default;
  Tracked(const Tracked&) = delete;
  Tracked& operator=(const Tracked&) = delete;
  virtual ~Tracked() { Vanish(); }

 protected:
  // For old Refs and for those that are taken from now on.
  void Vanish() {
    hasVanished = true;
    if (life != nullptr) life->alive = false;
    Release(std::exchange(life, nullptr));
  }
  // As something new: only Refs that are taken from now on see it.
  void Reappear() {
    Vanish();
    hasVanished = false;
  }

 private:
  template <class T>
  friend class Ref;

  // Outlives the object for as long as a Ref asks after it. One thread, so plain counting does.
  struct Life {
    int holders = 1;
    bool alive = true;
  };

  static void Release(Life* life) {
    if (life != nullptr && --life->holders == 0) delete life;
  }

  Life* Share() {
    if (hasVanished) return nullptr;
    if (life == nullptr) life = new Life;
    ++life->holders;
    return life;
  }

  Life* life = nullptr;
  bool hasVanished = false;
};

// A checked handle: false when its target is gone, and reading through it then throws.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : target(object), life(object == nullptr ? nullptr : object->Share()) {}
  Ref(T& object) : Ref(&object) {}
  Ref(const Ref& other) : target(other.target), life(other.life) {
    if (life != nullptr) ++life->holders;
  }
  template <std::derived_from<T> U>
  Ref(const Ref<U>& other) : Ref(other.Get()) {}
  Ref(Ref&& other) noexcept
      : target(std::exchange(other.target, nullptr)), life(std::exchange(other.life, nullptr)) {}
  Ref& operator=(Ref other) noexcept {
    std::swap(target, other.target);
    std::swap(life, other.life);
    return *this;
  }
  ~Ref() { Tracked::Release(life); }

  T* Get() const { return life != nullptr && life->alive ? target : nullptr; }
  explicit operator bool() const { return Get() != nullptr; }
  T& operator*() const {
    if (T* const object = Get()) return *object;
    throw NullReferenceException(DebugName(typeid(T)) + (target == nullptr ? " is missing" : " is gone"));
  }
  T* operator->() const { return &**this; }

  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }

 private:
  T* target = nullptr;
  Tracked::Life* life = nullptr;
};

}  // namespace Engine
