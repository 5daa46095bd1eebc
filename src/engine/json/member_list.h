#pragma once

#include <array>
#include <memory>
#include <memory_resource>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/json/member_type.h"

namespace Engine {

// What a record is made of. It says so once, for reading, writing and copying, in the order of the text:
//
//   void Purse::Members(MemberList& members) {
//     members.Derived("Total", silver + 20 * gold);
//     members("silver", silver);
//     members("gold", gold);
//   }
class MemberList {
 public:
  MemberList() { entries.reserve(ROOM); }

  struct Entry {
    std::string_view name;
    void* member;
    const MemberType& type;
    bool isDerived = false;
  };

  // The name must outlive the list, as a literal does.
  template <class T>
  void operator()(std::string_view name, T& member) {
    entries.push_back({name, &member, MemberTypeOf<T>});
  }

  // Written for others to see, never read or copied. A variable must outlive the list; a result is kept.
  template <class T>
  void Derived(std::string_view name, T&& value) {
    using Value = std::remove_cvref_t<T>;
    const Value* place = &value;
    if constexpr (!std::is_lvalue_reference_v<T>) {
      auto kept = std::make_shared<Value>(std::move(value));
      place = kept.get();
      results.push_back(std::move(kept));
    }
    entries.push_back({name, const_cast<Value*>(place), MemberTypeOf<Value>, true});
  }

  const std::pmr::vector<Entry>& Entries() const { return entries; }

 private:
  // Lists are short and live for a moment, one for every record that is read or copied, so they lie in here.
  static constexpr std::size_t ROOM = 16;
  alignas(Entry) std::array<std::byte, ROOM * sizeof(Entry)> room;
  std::pmr::monotonic_buffer_resource memory{room.data(), room.size()};
  std::pmr::vector<Entry> entries{&memory};
  std::vector<std::shared_ptr<void>> results;
};

// Members that the list doesn't have are skipped, and those that the object doesn't have stay as they are.
// After a failure some may have been read.
void ReadMembers(const JsonValue& object, const MemberList& members);
void WriteMembers(JsonWriter& writer, const MemberList& members);
// Between two lists of one type of record.
void CopyMembers(const MemberList& from, const MemberList& to);

}  // namespace Engine
