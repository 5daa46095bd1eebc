/*
 * Makes ids from two numbers or from a text with exactly one underscore, and keeps the numbers and
 * the text together.
 */
#include "foundation/identifiers/character_id.h"

#include "engine/core/exception.h"
#include "foundation/text/string_extension.h"

CharacterId::CharacterId(int group, int sub)
    : groupId(group), subId(sub), stringValue(ToStringValue(group, sub)) {}

CharacterId::CharacterId(std::string text) : stringValue(std::move(text)) {
  if (std::count(stringValue.begin(), stringValue.end(), '_') != 1) {
    throw Engine::Exception(fmt::format("Invalid character config id: '{}'", stringValue));
  }
  // Reads stringValue because text has been moved from. For "2_1" the underscore is at 1, which
  // gives group 2 and sub 1.
  const std::string_view all = stringValue;
  const std::size_t middle = all.find('_');
  groupId = StringExtension::ToInt(all.substr(0, middle));
  subId = StringExtension::ToInt(all.substr(middle + 1));
}

std::string CharacterId::ToStringValueWithLevel(int level) const {
  return fmt::format("{}_{}", stringValue, level);
}

std::string CharacterId::ToStringValue(int groupId, int subId) {
  return fmt::format("{}_{}", groupId, subId);
}
