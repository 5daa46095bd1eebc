/*
 * Lets a member be a std::optional, whose value is written just as a T would be.
 */
#pragma once

#include <optional>

#include "engine/json/member_type.h"

namespace Engine {

// None is null.
template <class T>
struct Mapping<std::optional<T>> {
  static void Read(const JsonValue& value, std::optional<T>& member) {
    std::optional<T> read;
    // Null never reaches the Mapping of T, so an optional text reads it as none, not as an empty
    // text.
    if (!value.IsNull()) Mapping<T>::Read(value, read.emplace());
    member = std::move(read);
  }
  static void Write(JsonWriter& writer, const std::optional<T>& member) {
    if (member) {
      Mapping<T>::Write(writer, *member);
    } else {
      writer.Null();
    }
  }
  static void Copy(const std::optional<T>& from, std::optional<T>& to) {
    to.reset();
    if (from) Mapping<T>::Copy(*from, to.emplace());
  }
};

}  // namespace Engine
