#pragma once

#include <concepts>

namespace Engine {

// Enumerations are read from their numbers, and any number is taken. One that must not be read with an
// unknown number specialises this with its constants `first` and `last`.
template <class E>
struct EnumRange {};

template <class E>
concept RangedEnum = requires {
  { EnumRange<E>::first } -> std::convertible_to<E>;
  { EnumRange<E>::last } -> std::convertible_to<E>;
};

}  // namespace Engine
