#pragma once

#include <functional>
#include <string>

// A kind of hero or monster. It is its text: ids with equal numbers but different texts ("01_2", "1_2")
// differ.
class CharacterId {
 public:
  CharacterId(int group, int sub);
  // Of the form "2_1". The text is kept as it is.
  explicit CharacterId(std::string text);

  int GroupId() const { return groupId; }  // 1 is the hero
  int SubId() const { return subId; }
  const std::string& StringValue() const { return stringValue; }
  std::string ToStringValueWithLevel(int level) const;

  static std::string ToStringValue(int groupId, int subId);

  bool operator==(const CharacterId& other) const { return stringValue == other.stringValue; }

 private:
  int groupId;
  int subId;
  std::string stringValue;
};

template <>
struct std::hash<CharacterId> {
  std::size_t operator()(const CharacterId& id) const { return std::hash<std::string>()(id.StringValue()); }
};
