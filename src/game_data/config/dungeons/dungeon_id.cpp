/*
 * Builds, reads and orders the ids of dungeons. The order rests on one number worked out from
 * difficulty, map and node; the comparisons and the search for the next dungeon go by it and not
 * by the text.
 */
#include "game_data/config/dungeons/dungeon_id.h"

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/game_config_constant.h"

// The number is worked out from the other fields, so it has to be declared, and thus set, after
// them. Map 4, node 1, Normal gives the text "4_1_Normal" and the number 152.
DungeonId::DungeonId(int map, int node, ::Difficulty nodeDifficulty)
    : mapId(map),
      nodeId(node),
      difficulty(nodeDifficulty),
      stringValue(fmt::format("{0}_{1}_{2}", map, node, EnumText(nodeDifficulty))),
      intValue(MiscExtension::ToIntValue(*this)) {}

DungeonId::DungeonId(std::string_view textId) : stringValue(textId) {
  const std::vector<std::string_view> parts = StringExtension::SplitAt(textId, '_');
  // Parts after the third are ignored, though they stay in the text.
  if (parts.size() < 3) throw Engine::FormatException(fmt::format("'{}' names no dungeon", textId));
  mapId = StringExtension::ToInt(parts[0]);
  nodeId = StringExtension::ToInt(parts[1]);
  difficulty = ParseEnum<::Difficulty>(parts[2]);
  intValue = MiscExtension::ToIntValue(*this);
}

void DungeonId::Members(Engine::MemberList& members) {
  members.Derived("MapId", mapId);
  members.Derived("NodeId", nodeId);
  members.Derived("Difficulty", difficulty);
  members("mapId", mapId);
  members("nodeId", nodeId);
  members("difficulty", difficulty);
  members("stringValue", stringValue);
  members("intValue", intValue);
}

int MiscExtension::ToIntValue(const DungeonId& id) {
  // Nodes 1 to 10 fill the step between two maps without a gap: 4_10_Normal gives 0 + 40 + 10 +
  // 111 = 161 and 5_1_Normal gives 162. A node above 10 would run into the next map. The sum is
  // made in 64 bits so that a large map id can't overflow before it is clamped.
  return IntegerExtension::Clamp(std::int64_t{EnumExtension::ToInt(id.Difficulty())} * 100 +
                                 std::int64_t{id.MapId()} * 10 + id.NodeId() + 111);
}

bool MiscExtension::IsSmallerThan(const DungeonId& a, const DungeonId& b) {
  return ToIntValue(a) <= ToIntValue(b);
}
bool MiscExtension::IsBiggerThan(const DungeonId& a, const DungeonId& b) {
  return ToIntValue(a) >= ToIntValue(b);
}
bool MiscExtension::IsEqual(const DungeonId& a, const DungeonId& b) { return ToIntValue(a) == ToIntValue(b); }
bool MiscExtension::IsDifferent(const DungeonId& a, const DungeonId& b) { return !IsEqual(a, b); }

DungeonId MiscExtension::Following(const DungeonId& id) {
  using IntegerExtension::Add;
  // After node 10 of map 4 comes node 1 of map 5; after node 3 comes node 4 of the same map.
  const bool isLastOfMap = id.NodeId() == WorldMapUtils::NUM_OF_NODE_IN_MAP;
  return isLastOfMap ? DungeonId(Add(id.MapId(), 1), 1, id.Difficulty())
                     : DungeonId(id.MapId(), Add(id.NodeId(), 1), id.Difficulty());
}

std::optional<DungeonId> MiscExtension::GetNextDungeonId(const DungeonId& id,
                                                         const ConfigManager& configManager) {
  const DungeonId next = Following(id);
  const auto& constants = configManager.GetConfig<JsonConfig::Model::GameConfigConstant>().constant;
  // The highest playable dungeon itself still passes; only what lies beyond it is refused.
  if (ToIntValue(next) > ToIntValue(constants.HighestMapPlayable())) return std::nullopt;
  return next;
}

std::string EnumExtension::ToLocalizeName(Difficulty difficulty) { return EnumText(difficulty); }
