/*
 * Reads, writes and copies records through lists that hold the name, address and type functions of
 * each member. RecordAccess makes a new list for each call by letting the record list itself, then
 * hands it to ReadMembers, WriteMembers or CopyMembers, which call the type functions and so
 * descend into nested records. The ListMembers functions do the listing for mathematical types;
 * their order is that of the written text and of the short array form.
 */
#include "engine/json/member_list.h"

#include <algorithm>
#include <array>

#include "engine/math/bounds.h"
#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "engine/math/rect.h"

namespace Engine {

namespace {

// Derived names are allowed too: WriteMembers writes them, so a text made here must pass although
// ReadMembers ignores their values.
void AllowOnly(const MemberList& members, const JsonValue& object) {
  std::vector<std::string_view> names;
  for (const MemberList::Entry& entry : members.Entries()) names.push_back(entry.name);
  object.AllowOnly(names);
}

// An array of all members, in their order.
void ReadInOrder(const JsonValue& array, const MemberList& members) {
  const std::vector<JsonValue>& items = array.Items();
  const auto& entries = members.Entries();
  // The count must match exactly: [1, 2] for a glm::vec3 is rejected with "3 values" as what was
  // expected.
  if (items.size() != entries.size()) array.Reject(fmt::format("{} values", entries.size()));
  for (std::size_t i = 0; i < items.size(); ++i) entries[i].type.read(items[i], entries[i].member);
}

}  // namespace

void ReadMembers(const JsonValue& object, const MemberList& members) {
  if (object.RejectsUnknownMembers()) AllowOnly(members, object);
  // Goes through the values in the order of the text, so of two with one name the later is read
  // last and stays.
  for (const JsonValue& value : object.Members()) {
    for (const MemberList::Entry& entry : members.Entries()) {
      if (entry.isDerived || entry.name != value.Name()) continue;
      // Gives the place to failures that have none. A JsonException from further within passes
      // unchanged and keeps its more exact place.
      value.Guard([&] { entry.type.read(value, entry.member); });
    }
  }
}

// Records often show a member under a second name. Such a value is written once and then repeated: a profile
// holds its items in eight places.
void WriteMembers(JsonWriter& writer, const MemberList& members) {
  struct Written {
    const MemberList::Entry* entry = nullptr;
    std::size_t begin = 0;
    std::size_t end = 0;
  };
  // When all four are taken, further derived members are still written, but not remembered for a
  // repeat.
  std::array<Written, 4> derived;
  std::size_t count = 0;

  writer.BeginObject();
  for (const MemberList::Entry& entry : members.Entries()) {
    writer.Member(entry.name);
    // The address alone isn't enough: a record and its first member can share one. The type tells
    // them apart.
    const auto same = std::find_if(derived.begin(), derived.begin() + count, [&](const Written& written) {
      return written.entry->member == entry.member && &written.entry->type == &entry.type;
    });
    if (same != derived.begin() + count) {
      writer.Repeat(same->begin, same->end);
      continue;
    }
    const std::size_t begin = writer.Length();
    entry.type.write(writer, entry.member);
    // Only derived members are remembered, so a second name saves work only when it is listed
    // before the member that it shows.
    if (entry.isDerived && count < derived.size()) derived[count++] = {&entry, begin, writer.Length()};
  }
  writer.EndObject();
}

void CopyMembers(const MemberList& from, const MemberList& to) {
  // Entries are paired by index. A record must therefore list the same members in the same order
  // whatever its state, or values would land in members of another type.
  for (std::size_t i = 0; i < from.Entries().size(); ++i) {
    const MemberList::Entry& entry = from.Entries()[i];
    if (!entry.isDerived) entry.type.copy(entry.member, to.Entries()[i].member);
  }
}

void RecordAccess::Read(const JsonValue& value, void* record) const {
  MemberList members;
  list(record, members);
  if (isPlain && value.Kind() == JsonKind::Array) return ReadInOrder(value, members);
  ReadMembers(value, members);
}

// Listing needs a record that could be changed; writing and copying only look.
void RecordAccess::Write(JsonWriter& writer, const void* record) const {
  MemberList members;
  list(const_cast<void*>(record), members);
  WriteMembers(writer, members);
}

void RecordAccess::Copy(const void* from, void* to) const {
  MemberList source;
  MemberList target;
  list(const_cast<void*>(from), source);
  list(to, target);
  CopyMembers(source, target);
}

// Gives the value inside the hint, or the value itself without one. An empty typeName matches no
// hint, so a type without a name rejects them all. The result refers into the parsed value, not
// into the local HintedValue.
const JsonValue& ValueOfType(const JsonValue& value, std::string_view typeName) {
  const HintedValue hinted = WithoutHint(value);
  if (!hinted.typeName.empty() && hinted.typeName != typeName) {
    hinted.value.Reject(fmt::format("a record that may stand here instead of '{}'", hinted.typeName));
  }
  return hinted.value;
}

void ListMembers(glm::vec2& vector, MemberList& members) {
  members("x", vector.x);
  members("y", vector.y);
}

void ListMembers(glm::vec3& vector, MemberList& members) {
  members("x", vector.x);
  members("y", vector.y);
  members("z", vector.z);
}

void ListMembers(glm::vec4& vector, MemberList& members) {
  members("x", vector.x);
  members("y", vector.y);
  members("z", vector.z);
  members("w", vector.w);
}

void ListMembers(glm::ivec2& vector, MemberList& members) {
  members("x", vector.x);
  members("y", vector.y);
}

// In the array form w comes last, unlike in the constructor of glm::quat: no rotation is [0, 0, 0,
// 1].
void ListMembers(glm::quat& rotation, MemberList& members) {
  members("x", rotation.x);
  members("y", rotation.y);
  members("z", rotation.z);
  members("w", rotation.w);
}

void ListMembers(Color& color, MemberList& members) {
  members("r", color.r);
  members("g", color.g);
  members("b", color.b);
  members("a", color.a);
}

void ListMembers(Color32& color, MemberList& members) {
  members("r", color.r);
  members("g", color.g);
  members("b", color.b);
  members("a", color.a);
}

void ListMembers(Rect& rect, MemberList& members) {
  members("x", rect.x);
  members("y", rect.y);
  members("width", rect.width);
  members("height", rect.height);
}

void ListMembers(Bounds& bounds, MemberList& members) {
  members("center", bounds.center);
  members("size", bounds.size);
}

// Data has no slopes: its curves run level through their keys.
void ListMembers(CurveKey& key, MemberList& members) {
  members("time", key.time);
  members("value", key.value);
}

void ListMembers(Curve& curve, MemberList& members) {
  members("keys", curve.keys);
  members("preWrapMode", curve.preWrapMode);
  members("postWrapMode", curve.postWrapMode);
}

}  // namespace Engine
