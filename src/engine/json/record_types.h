#pragma once

#include <concepts>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/core/type_name.h"

namespace Engine {

class JsonValue;

// A record in a place that is declared as one of its bases is written as an object of these two members.
// The name is followed by the name of the module that has the type; the reader takes any, or none.
inline constexpr std::string_view TYPE_HINT = "__type__";
inline constexpr std::string_view HINTED_VALUE = "__value__";
inline constexpr std::string_view TYPE_HINT_MODULE = "Game";

struct HintedValue {
  std::string_view typeName;  // empty without a hint
  const JsonValue& value;
};
HintedValue WithoutHint(const JsonValue& value);

// A class of records, as the texts know it.
struct RecordType {
  std::string_view name;
  const std::type_info& type;
  void* (*make)();  // gives a pointer to the base in whose table it stands
};

class RecordTypeTable {
 public:
  // Again is harmless; another type of the same name is a failure.
  void Add(const RecordType& added);

  // The type that a value names, or the declared one for a value without a hint.
  const RecordType& TypeOf(const HintedValue& hinted, const std::type_info& declared) const;
  // The type of an object. Fails when it wasn't added.
  const RecordType& Get(const std::type_info& type) const;

 private:
  std::vector<RecordType> types;
};

// The name of a record's type, or nothing for one that no text names.
template <class Record>
constexpr std::string_view RecordName() {
  if constexpr (requires { Record::TypeName; }) return NameOf<Record>();
  return {};
}

// The records that a place declared as Base may hold: Base itself, unless it is abstract, and what was added.
// Filled by plain calls when the program starts.
template <class Base>
class RecordTypes {
 public:
  template <std::derived_from<Base> Record>
  static void Add() {
    Table().Add(Describe<Record>(NameOf<Record>()));
  }

  static RecordTypeTable& Table() {
    static RecordTypeTable table = [] {
      RecordTypeTable made;
      if constexpr (!std::is_abstract_v<Base>) made.Add(Describe<Base>(RecordName<Base>()));
      return made;
    }();
    return table;
  }

 private:
  template <class Record>
  static RecordType Describe(std::string_view name) {
    return {name, typeid(Record), [] { return static_cast<void*>(static_cast<Base*>(new Record())); }};
  }
};

}  // namespace Engine
