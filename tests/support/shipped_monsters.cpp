#include "support/shipped_monsters.h"

#include <set>

#include "engine/storage/files.h"
#include "game_data/config/characters/monster_config.h"
#include "game_data/config/read_config.h"
#include "support/application_test.h"

std::ostream& operator<<(std::ostream& out, const ShippedMonster& monster) {
  return out << monster.id.ToStringValueWithLevel(monster.level);
}

namespace {

using JsonConfig::Model::MonsterConfig;

// Tests are listed before any can fail: without the file there are none for its monsters, and that fails.
std::shared_ptr<const MonsterConfig> ReadRules() try {
  const std::filesystem::path folder(ASSETS_FOLDER);
  return ReadConfig<MonsterConfig>(Engine::ReadFile(folder / "Config/General/MonsterConfig.json"));
} catch (const std::exception&) {
  return std::make_shared<MonsterConfig>();
}

}  // namespace

std::vector<ShippedMonster> ShippedMonsters(const std::vector<EntityRole>& roles) {
  static const auto rules = ReadRules();  // every start of the tests lists them
  std::vector<ShippedMonster> monsters;
  std::set<std::pair<std::string, std::string>> known;  // kinds with their minds
  for (const auto& [key, row] : rules->levelBasedStat_Normal) {
    const CharacterId id(row.groupId, row.subId);
    const auto* const stats = rules->FindBasicStats(id);
    const auto isRole = [&](EntityRole role) { return stats != nullptr && stats->role == EnumName(role); };
    if (std::ranges::any_of(roles, isRole) && known.emplace(id.StringValue(), row.ai).second)
      monsters.push_back({id, row.level});
  }
  return monsters;
}
