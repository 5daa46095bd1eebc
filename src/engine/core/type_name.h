#pragma once

#include <string>
#include <string_view>
#include <typeinfo>

namespace Engine {

// The full name ("Area.Type") by which data files and failure texts know a type. A class states it as
// `static constexpr std::string_view TypeName`; for a type that can't, specialise this.
template <class T>
struct TypeNameOf {
  static constexpr std::string_view value = T::TypeName;
};

template <class T>
constexpr std::string_view NameOf() {
  return TypeNameOf<T>::value;
}

// What the compiler calls a type. For developers' eyes only: it must never reach data or a fixed text.
std::string DebugName(const std::type_info& type);

}  // namespace Engine
