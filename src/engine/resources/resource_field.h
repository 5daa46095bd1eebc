#pragma once

#include <memory>
#include <string>

#include "engine/core/exception.h"
#include "engine/json/member_type.h"
#include "engine/resources/resources.h"

namespace Engine {

// An authored field that names a shared resource by its path. The resource must be there.
template <class T>
struct ResourceField {
  static void Read(const JsonValue& value, std::shared_ptr<T>& member) {
    value.Guard([&] {
      member = value.IsNull() ? nullptr : Resources::Current().Require<T>(std::string(value.Text()));
    });
  }
  static void Write(JsonWriter&, const std::shared_ptr<T>&) {
    throw NotSupportedException("A resource doesn't know the path that it came from");
  }
  static void Copy(const std::shared_ptr<T>& from, std::shared_ptr<T>& to) { to = from; }
};

}  // namespace Engine
