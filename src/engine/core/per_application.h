#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/core/application_part.h"

namespace Engine {

// Where the values of all PerApplication variables live. Emptied newest first when the application ends.
class ApplicationStatics : public ApplicationPart<ApplicationStatics> {
 public:
  ~ApplicationStatics() { Clear(); }

  static std::size_t NewSlot() {
    static std::size_t count = 0;
    return count++;
  }

  void*& At(std::size_t slot) {
    if (slot >= values.size()) values.resize(slot + 1);
    return values[slot];
  }
  void Own(std::shared_ptr<void> value) { owned.push_back(std::move(value)); }

  void Clear() {
    while (!owned.empty()) {
      // Out of the list first: its destructor may reach for other statics.
      const std::shared_ptr<void> last = std::move(owned.back());
      owned.pop_back();
      std::replace(values.begin(), values.end(), last.get(), static_cast<void*>(nullptr));
    }
  }

 private:
  std::vector<void*> values;
  std::vector<std::shared_ptr<void>> owned;
};

// A process-wide variable whose value belongs to the running application: made at its first use, gone when
// the application ends, so that a test can start many, one after another.
template <class T>
class PerApplication {
 public:
  T& operator*() const {
    ApplicationStatics& statics = ApplicationStatics::Current();
    if (statics.At(slot) == nullptr) {
      auto value = std::make_shared<T>();
      statics.At(slot) = value.get();
      statics.Own(std::move(value));
    }
    return *static_cast<T*>(statics.At(slot));
  }
  T* operator->() const { return &**this; }

 private:
  std::size_t slot = ApplicationStatics::NewSlot();
};

}  // namespace Engine
