#pragma once

#include <string>
#include <string_view>

#include "engine/json/member_list.h"

namespace Engine {

// T may be any type that a member can have. Failures are JsonExceptions.
template <class T>
T ReadJson(const JsonValue& json) {
  T value{};
  Mapping<T>::Read(json, value);
  return value;
}
template <class T>
T ReadJson(std::string_view text) {
  return ReadJson<T>(ParseJson(text));
}

template <class T>
std::string WriteJson(const T& value, const JsonFormat& format) {
  JsonWriter writer(format);
  WriteValue(writer, value);
  return writer.Result();
}

}  // namespace Engine
