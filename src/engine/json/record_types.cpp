/*
 * Connects type names in texts with classes of records. WithoutHint splits a value into the name
 * and the value proper; TypeOf then finds the class to make when reading, and Get finds it from an
 * existing object when writing or copying.
 */
#include "engine/json/record_types.h"

#include "engine/json/json_value.h"

namespace Engine {

// The result only refers to the parsed value, which must outlive it.
HintedValue WithoutHint(const JsonValue& value) {
  if (value.Kind() != JsonKind::Object) return {{}, value};
  const std::vector<JsonValue>& members = value.Members();
  // A hint counts only as the first member; further back it is a member like others.
  if (members.empty() || members[0].Name() != TYPE_HINT) return {{}, value};

  // "Purse, Game" gives "Purse". Without a comma the whole text is the name.
  const std::string_view hint = members[0].Text();
  const std::string_view typeName = hint.substr(0, hint.find(','));
  if (typeName.empty()) members[0].Reject("the name of a type");
  if (members.size() < 2) value.Reject(fmt::format("\"{}\" after \"{}\"", HINTED_VALUE, TYPE_HINT));
  if (members[1].Name() != HINTED_VALUE) members[1].Reject(fmt::format("the member \"{}\"", HINTED_VALUE));
  if (members.size() > 2) members[2].Reject("the end of the object");
  return {typeName, members[1]};
}

void RecordTypeTable::Add(const RecordType& added) {
  for (const RecordType& known : types) {
    if (known.type == added.type) return;
    if (known.name != added.name) continue;
    throw ArgumentException(fmt::format("{} and {} are both named '{}'", DebugName(known.type),
                                        DebugName(added.type), added.name));
  }
  types.push_back(added);
}

const RecordType& RecordTypeTable::TypeOf(const HintedValue& hinted, const std::type_info& declared) const {
  const bool isNamed = !hinted.typeName.empty();
  for (const RecordType& known : types) {
    if (isNamed ? known.name == hinted.typeName : known.type == declared) return known;
  }
  if (isNamed) hinted.value.Fail(fmt::format("There is no record '{}'", hinted.typeName));
  // Reached without a hint when the declared type isn't in the table, as with an abstract base.
  hinted.value.Reject(fmt::format("\"{}\" to say which {} it is", TYPE_HINT, DebugName(declared)));
}

const RecordType& RecordTypeTable::Get(const std::type_info& type) const {
  for (const RecordType& known : types) {
    if (known.type == type) return known;
  }
  throw ArgumentException(fmt::format("{} is not among the records that may stand here", DebugName(type)));
}

}  // namespace Engine
