#pragma once

#include <string>

namespace Engine {
class MemberList;
}

// How eager a monster's mind is to attack.
enum class AggressiveLevel { LOW, MEDIUM, HIGH };

namespace EnumExtension {

// From 0 to 1.
float ToAggressiveValue(AggressiveLevel level);

}  // namespace EnumExtension

namespace JsonConfig::Model {

// What a kind of character is at one level.
struct LevelBasedStats {
  int groupId = 0;
  int subId = 0;
  int level = 0;
  int atk = 0;
  int hp = 0;
  int def = 0;
  std::string ai;               // the tag of a monster's behaviour tree
  int expToNextLevel = 0;       // what it takes to come here from the level before
  std::string aggressiveLevel;  // not used yet

  void Members(Engine::MemberList& members);

  // All monsters are as eager as can be.
  AggressiveLevel ShowAggressiveLevel() const { return AggressiveLevel::HIGH; }
};

}  // namespace JsonConfig::Model
