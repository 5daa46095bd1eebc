#pragma once

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

namespace Engine {

// Base of the engine's services, of which the running application owns one each: everyone reaches it as
// T::Current().
template <class T>
class ApplicationPart {
 public:
  ApplicationPart(const ApplicationPart&) = delete;
  ApplicationPart& operator=(const ApplicationPart&) = delete;

  static bool Exists() { return instance != nullptr; }
  static T& Current() {
    if (instance == nullptr)
      throw NullReferenceException(DebugName(typeid(T)) + " needs a running application");
    return *instance;
  }

 protected:
  ApplicationPart() { instance = static_cast<T*>(this); }
  ~ApplicationPart() { instance = nullptr; }

 private:
  static inline T* instance = nullptr;
};

}  // namespace Engine
