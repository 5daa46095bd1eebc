#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "game_data/config/dungeons/difficulty.h"

namespace Engine {
class MemberList;
}
class ConfigManager;

// A node of the world map at one difficulty. It is stored in the save file.
class DungeonId {
 public:
  DungeonId() = default;  // to be read
  DungeonId(int map, int node, ::Difficulty nodeDifficulty);
  // Of the form "4_1_Normal". The text is kept as it is.
  explicit DungeonId(std::string_view textId);

  int MapId() const { return mapId; }
  int NodeId() const { return nodeId; }  // from 1
  ::Difficulty Difficulty() const { return difficulty; }
  const std::string& ToString() const { return stringValue; }

  void Members(Engine::MemberList& members);

 private:
  int mapId = 0;
  int nodeId = 0;
  ::Difficulty difficulty = ::Difficulty::Normal;
  std::string stringValue;
  int intValue = 0;  // for those who read the save file; the game works it out anew
};

namespace WorldMapUtils {

inline constexpr int NUM_OF_NODE_IN_MAP = 10;

}  // namespace WorldMapUtils

// The order of the dungeons.
namespace MiscExtension {

int ToIntValue(const DungeonId& id);
bool IsSmallerThan(const DungeonId& a, const DungeonId& b);  // or equal
bool IsBiggerThan(const DungeonId& a, const DungeonId& b);   // or equal
bool IsEqual(const DungeonId& a, const DungeonId& b);
bool IsDifferent(const DungeonId& a, const DungeonId& b);

DungeonId Following(const DungeonId& id);  // also where there is none any more
// None after the last dungeon that can be played.
std::optional<DungeonId> GetNextDungeonId(const DungeonId& id, const ConfigManager& configManager);

}  // namespace MiscExtension

namespace EnumExtension {

std::string ToLocalizeName(Difficulty difficulty);
constexpr int ToInt(Difficulty difficulty) { return static_cast<int>(difficulty); }

}  // namespace EnumExtension
