#pragma once

#include <fmt/format.h>

#include <string_view>

#include "engine/core/exception.h"

namespace NotNullReference {

// For pointers, Refs and callbacks that a caller has to give.
template <class T>
void Check(const T& reference, std::string_view referenceName) {
  if (!reference) throw Engine::NullReferenceException(fmt::format("{} is null", referenceName));
}

}  // namespace NotNullReference
