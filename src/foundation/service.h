#pragma once

#include <fmt/format.h>

#include <memory>
#include <vector>

#include "engine/core/exception.h"
#include "engine/core/per_application.h"
#include "engine/core/type_name.h"

// Holds the one instance of each of a few long-lived classes, found by class alone.
class Service {
 public:
  // Fails while there is one already.
  template <class T>
  static void Set(std::shared_ptr<T> instance) {
    if (IsSet<T>()) {
      throw Engine::Exception(
          fmt::format("An instance of this service class has already been set! {}", Engine::NameOf<T>()));
    }
    *slot<T> = std::move(instance);
    filled->push_back(&Unset<T>);
  }

  template <class T>
  static std::shared_ptr<T> Get() {
    return *slot<T>;
  }
  template <class T>
  static bool IsSet() {
    return *slot<T> != nullptr;
  }
  template <class T>
  static void Unset() {
    *slot<T> = nullptr;
  }

  // Newest first.
  static void ResetAll();

 private:
  template <class T>
  static inline const Engine::PerApplication<std::shared_ptr<T>> slot;
  // Empties a slot that was filled, one entry for each time.
  static inline const Engine::PerApplication<std::vector<void (*)()>> filled;
};
