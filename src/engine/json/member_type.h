/*
 * Chooses at compile time how a type is read, written and copied, through specializations of
 * Mapping for plain values, texts, lists, maps, records and owning pointers. MemberTypeOf wraps a
 * Mapping in three functions on untyped pointers, so that one MemberList can hold members of many
 * types. Lists, maps and pointers call the Mapping of what they hold; records go through
 * RecordAccess, whose list leads back to MemberTypeOf for each member. Nested values are written
 * with WriteValue, which counts their depth.
 */
#pragma once

#include <concepts>
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <map>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/json/enum_range.h"
#include "engine/json/json_value.h"
#include "engine/json/json_writer.h"
#include "engine/json/record_types.h"

namespace Engine {

// A declaration has to do here, since the header of MemberList includes this one.
class MemberList;
struct Bounds;
struct Color;
struct Color32;
struct Curve;
struct CurveKey;
struct Rect;

// What can be done with a member without knowing its type.
struct MemberType {
  // The pointers must point to the very type that the MemberType was made for; nothing checks it
  // at run time.
  void (*read)(const JsonValue& value, void* member);
  void (*write)(JsonWriter& writer, const void* member);
  // What pointers own is copied too, so that nothing is shared.
  void (*copy)(const void* from, void* to);
};

// How values of T are read, written and copied. A read replaces the whole value, and only when it succeeds.
template <class T>
struct Mapping;

// Lists, maps and members write their values through this, not through Mapping directly, or the
// depth wouldn't be counted. The limit also stops shared pointers that form a ring, which would
// otherwise be followed without end. A pointer and its target count as one level, since
// PointerMapping calls Mapping itself.
template <class T>
void WriteValue(JsonWriter& writer, const T& value) {
  writer.Enter(typeid(value));
  Mapping<T>::Write(writer, value);
  writer.Leave();
}

// Inline, so there is one object for each T in the whole program. WriteMembers relies on this when
// it compares types by address.
template <class T>
inline constexpr MemberType MemberTypeOf{
    [](const JsonValue& value, void* member) { Mapping<T>::Read(value, *static_cast<T*>(member)); },
    [](JsonWriter& writer, const void* member) { WriteValue(writer, *static_cast<const T*>(member)); },
    [](const void* from, void* to) { Mapping<T>::Copy(*static_cast<const T*>(from), *static_cast<T*>(to)); }};

// Plain values.

template <>
struct Mapping<bool> {
  static void Read(const JsonValue& value, bool& member) { member = value.Bool(); }
  static void Write(JsonWriter& writer, bool member) { writer.Bool(member); }
  static void Copy(bool from, bool& to) { to = from; }
};

// Doesn't clash with bool, which is arithmetic too: the full specialization above is preferred.
template <class T>
requires std::is_arithmetic_v<T>
struct Mapping<T> {
  static void Read(const JsonValue& value, T& member) { member = value.Number<T>(); }
  static void Write(JsonWriter& writer, T member) { writer.Number(member); }
  static void Copy(T from, T& to) { to = from; }
};

template <class T>
requires std::is_enum_v<T>
struct Mapping<T> {
  using Number = std::underlying_type_t<T>;

  static void Read(const JsonValue& value, T& member) {
    const auto read = static_cast<T>(value.Number<Number>());
    // Only the two ends are checked. With a range from 0 to 3, 4 is rejected, but an unused number
    // between them passes. An enum without a range takes whatever its underlying type holds.
    if constexpr (RangedEnum<T>) {
      if (read < EnumRange<T>::first || read > EnumRange<T>::last) value.Reject("a known number of its kind");
    }
    member = read;
  }
  static void Write(JsonWriter& writer, T member) { writer.Number(static_cast<Number>(member)); }
  static void Copy(T from, T& to) { to = from; }
};

// Null is read as the empty text, list or map.

template <>
struct Mapping<std::string> {
  static void Read(const JsonValue& value, std::string& member) {
    member = value.IsNull() ? std::string() : value.Text();
  }
  static void Write(JsonWriter& writer, const std::string& member) { writer.Text(member); }
  static void Copy(const std::string& from, std::string& to) { to = from; }
};

template <class T>
struct Mapping<std::vector<T>> {
  // Elements are read into a list of their own, so a failure at the third item leaves the member
  // as it was. Each starts from a default value, which T must have.
  static void Read(const JsonValue& value, std::vector<T>& member) {
    std::vector<T> list;
    if (!value.IsNull()) {
      list.reserve(value.Items().size());
      for (const JsonValue& item : value.Items()) {
        T element{};
        Mapping<T>::Read(item, element);
        list.push_back(std::move(element));
      }
    }
    member = std::move(list);
  }
  static void Write(JsonWriter& writer, const std::vector<T>& member) {
    writer.BeginArray();
    for (const T& element : member) {
      writer.Item();
      WriteValue(writer, element);
    }
    writer.EndArray();
  }
  // Copies element by element, since assigning the vector would share what shared pointers own and
  // wouldn't compile for unique ones.
  static void Copy(const std::vector<T>& from, std::vector<T>& to) {
    std::vector<T> list;
    list.reserve(from.size());
    for (const T& element : from) {
      T copy{};
      Mapping<T>::Copy(element, copy);
      list.push_back(std::move(copy));
    }
    to = std::move(list);
  }
};

// Maps with texts for keys, of whatever class and order.
template <class T>
concept TextMap = std::same_as<typename T::key_type, std::string> &&
    requires(T& map, const std::string& key) {
  { map[key] } -> std::same_as<typename T::mapped_type&>;
};

template <TextMap T>
struct Mapping<T> {
  using Entry = typename T::mapped_type;

  static void Read(const JsonValue& value, T& member) {
    T map;
    if (!value.IsNull()) {
      // A key that comes twice is read into the same entry, and the later value replaces the
      // earlier.
      for (const JsonValue& entry : value.Members()) Mapping<Entry>::Read(entry, map[entry.Name()]);
    }
    member = std::move(map);
  }
  static void Write(JsonWriter& writer, const T& member) {
    writer.BeginObject();
    for (const auto& [key, entry] : member) {
      writer.Member(key);
      WriteValue(writer, entry);
    }
    writer.EndObject();
  }
  static void Copy(const T& from, T& to) {
    T map;
    for (const auto& [key, entry] : from) Mapping<Entry>::Copy(entry, map[key]);
    to = std::move(map);
  }
};

// Records: what lists its members, itself or here.

template <class T>
concept Record = requires(T& record, MemberList& members) {
  record.Members(members);
};

// Lets records with a Members function be listed by the same call as the types below, which have
// theirs outside the class.
template <Record T>
void ListMembers(T& record, MemberList& members) {
  record.Members(members);
}
void ListMembers(glm::vec2& vector, MemberList& members);
void ListMembers(glm::vec3& vector, MemberList& members);
void ListMembers(glm::vec4& vector, MemberList& members);
void ListMembers(glm::ivec2& vector, MemberList& members);
void ListMembers(glm::quat& rotation, MemberList& members);
void ListMembers(Color& color, MemberList& members);
void ListMembers(Color32& color, MemberList& members);
void ListMembers(Rect& rect, MemberList& members);
void ListMembers(Bounds& bounds, MemberList& members);
void ListMembers(CurveKey& key, MemberList& members);
void ListMembers(Curve& curve, MemberList& members);

// Works on a record through the function that lists its members.
struct RecordAccess {
  void (*list)(void* record, MemberList& members);
  bool isPlain;  // a vector, a colour and the like: may be written as [x, y] too

  void Read(const JsonValue& value, void* record) const;
  void Write(JsonWriter& writer, const void* record) const;
  void Copy(const void* from, void* to) const;
};

// Only the listing depends on T; the rest of the work is compiled once for all records. A type
// without its own Members function counts as plain.
template <class T>
inline constexpr RecordAccess RecordAccessOf{
    [](void* record, MemberList& members) { ListMembers(*static_cast<T*>(record), members); }, !Record<T>};

// The value of a record whose type is certain: a hint may only repeat it.
const JsonValue& ValueOfType(const JsonValue& value, std::string_view typeName);

template <class T>
requires requires(T& record, MemberList& members) { ListMembers(record, members); }
struct Mapping<T> {
  // Starts from a new record, so members that the text leaves out get the defaults of T, not what
  // the member held before.
  static void Read(const JsonValue& value, T& member) {
    T record{};
    RecordAccessOf<T>.Read(ValueOfType(value, RecordName<T>()), &record);
    member = std::move(record);
  }
  static void Write(JsonWriter& writer, const T& member) { RecordAccessOf<T>.Write(writer, &member); }
  // A record copies only what it lists, and its other members in the target stay as they are. A
  // plain type is assigned whole, with whatever its list leaves out.
  static void Copy(const T& from, T& to) {
    if constexpr (Record<T>) {
      RecordAccessOf<T>.Copy(&from, &to);
    } else {
      to = from;
    }
  }
};

// Pointers own what they point at, and may be null. Where the type has virtual functions, the text or the
// object says which record it is.
template <class Pointer>
struct PointerMapping {
  using T = typename Pointer::element_type;

  static void Read(const JsonValue& value, Pointer& member) {
    std::unique_ptr<T> made;
    if constexpr (std::is_polymorphic_v<T>) {
      if (!value.IsNull()) {
        const HintedValue hinted = WithoutHint(value);
        // The hint, or T without one, decides which class is made. Mapping<T>::Read won't do here:
        // it would create a T, which may be abstract, and lose the derived part. Members must be
        // virtual for the derived members to be listed through T.
        made = Make(RecordTypes<T>::Table().TypeOf(hinted, typeid(T)));
        RecordAccessOf<T>.Read(hinted.value, made.get());
      }
    } else if (!value.IsNull()) {
      made = std::make_unique<T>();
      Mapping<T>::Read(value, *made);
    }
    // Reached only when reading succeeded. Until then the new object belongs to made, which frees
    // it on a failure, and the member keeps its old one.
    member = std::move(made);
  }

  static void Write(JsonWriter& writer, const Pointer& member) {
    if (member == nullptr) return writer.Null();
    if constexpr (std::is_polymorphic_v<T>) {
      const T& record = *member;
      // A Circle behind a pointer to Shape becomes {"__type__": "Circle, Game", "__value__":
      // {...}}. An object of exactly T needs no hint, as the reader assumes T.
      if (writer.WantsHint() && typeid(record) != typeid(T)) {
        writer.BeginHint(RecordTypes<T>::Table().Get(typeid(record)).name);
        Mapping<T>::Write(writer, record);
        return writer.EndHint();
      }
    }
    Mapping<T>::Write(writer, *member);
  }

  static void Copy(const Pointer& from, Pointer& to) {
    std::unique_ptr<T> made;
    if (from != nullptr) {
      if constexpr (std::is_polymorphic_v<T>) {
        // The copy gets the class that the object really has, which must have been added to the
        // table. Null stays null.
        const T& record = *from;
        made = Make(RecordTypes<T>::Table().Get(typeid(record)));
      } else {
        made = std::make_unique<T>();
      }
      Mapping<T>::Copy(*from, *made);
    }
    to = std::move(made);
  }

 private:
  static std::unique_ptr<T> Make(const RecordType& type) {
    // The cast is right only because make converts to the base before it gives up the type: a base
    // may lie at another address than the whole record. T needs a virtual destructor, since
    // records are deleted through it.
    return std::unique_ptr<T>(static_cast<T*>(type.make()));
  }
};

template <class T>
struct Mapping<std::unique_ptr<T>> : PointerMapping<std::unique_ptr<T>> {};
// Two shared pointers to one object are written as two values, and come back as two objects.
template <class T>
struct Mapping<std::shared_ptr<T>> : PointerMapping<std::shared_ptr<T>> {};

}  // namespace Engine
