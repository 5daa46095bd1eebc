/*
 * Spawns a fixed number of monsters in timed groups and follows them to their deaths. Update
 * starts the spawns, whose promises report to OnCreated or OnFailed, and CollectDeaths then
 * matches new entries of the environment's death list against livingMonsters. The work is finished
 * when createdCount and deadCount both reach TotalCount; monsters with the Environment role are
 * not waited for once they are sent.
 */
#include "dungeon/model/spawn_over_time.h"

#include <algorithm>

#include "engine/core/while_alive.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "foundation/dlog.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/characters/hero_and_monster_config.h"

namespace DungeonLogic {

// The clock starts at a full interval, so the first Update with time left to run already spawns,
// and xAxisDensity is at least 1 because Random divides by it.
SpawnOverTime::SpawnOverTime(const Environment& runEnvironment,
                             const JsonConfig::Model::HeroAndMonsterConfig& characters, Difficulty difficulty,
                             const Cookies& cookies)
    : environment(runEnvironment),
      monsterId(cookies.Text(0)),
      monsterCount(cookies.Int(1)),
      spawnInterval(cookies.Float(2)),
      spawnCount(cookies.Int(3)),
      spawnX(cookies.Float(4)),
      spawnY(cookies.Float(5)),
      xAxisAmplitude(cookies.Float(6)),
      xAxisDensity(std::max(cookies.Int(7), 1)),
      facingDirection(ParseEnum<Direction>(cookies.Text(8))),
      spawnSkillLevelPool(StringExtension::SplitToIntArray(cookies.Text(9), ',')),
      monsterLevel(cookies.Int(10)),
      elapsedTimeSinceLastSpawn(spawnInterval) {
  const auto& stats = characters.FindBasicStats(monsterId);
  group = stats.team;
  isBeatable = stats.ShowRole() != EntityRole::Environment;
  characters.FindLevelBasedStats(difficulty, monsterId, monsterLevel);  // better now than in the fight
}

void SpawnOverTime::Update(float dt) {
  if (IsFinished()) return;
  elapsedTimeSinceLastSpawn += dt;
  if (!IsSpawnCompleted() && elapsedTimeSinceLastSpawn >= spawnInterval) {
    ++spawnCountSoFar;
    // Starts again from 0 without carrying the rest over: at an interval of 2 seconds, 2.3 elapsed
    // drop the extra 0.3.
    elapsedTimeSinceLastSpawn = 0;
    for (int i = 0; i < monsterCount; ++i) Spawn();
  }
  CollectDeaths();
}

bool SpawnOverTime::IsFinished() const {
  if (!IsSpawnCompleted()) return false;
  // With 3 monsters at a time and 4 times, 12 must be both created and dead.
  return !isBeatable || (createdCount == TotalCount() && deadCount == TotalCount());
}

void SpawnOverTime::Spawn() {
  // It can fail in the call too.
  Engine::Promise<>::Resolved()
      .Then([this] {
        return environment.Spawner().SpawnEntity(monsterId, monsterLevel, Random(), spawnY,
                                                 SpawnSource::Dungeon_System, facingDirection,
                                                 spawnSkillLevelPool, group);
      })
      .Then(Engine::WhileAlive(this, [this](const Entity* monster) { OnCreated(monster->UniqueId()); }))
      .Catch(Engine::WhileAlive(this, [this](const std::exception_ptr& reason) { OnFailed(reason); }));
}

float SpawnOverTime::Random() const {
  // The band is cut into equal steps: with spawnX 10, amplitude 6 and density 3, place 1 gives 12.
  const int place = BattleUtils::RandomRangeInt(0, xAxisDensity);
  return spawnX + xAxisAmplitude * static_cast<float>(place) / static_cast<float>(xAxisDensity);
}

void SpawnOverTime::OnCreated(std::int64_t uniqueId) {
  ++createdCount;
  const auto& dead = environment.DeadMonstersSoFar();
  const auto isThis = [&](const Monster& monster) { return monster.uniqueId == uniqueId; };
  // It may have died before anybody heard of it.
  const auto end = dead.begin() + static_cast<std::ptrdiff_t>(seenDeaths);
  // Only deaths that CollectDeaths has already passed are searched; it will meet the later ones
  // itself and find their ids in livingMonsters.
  if (std::any_of(dead.begin(), end, isThis)) {
    ++deadCount;
  } else {
    livingMonsters.push_back(uniqueId);
  }
}

void SpawnOverTime::OnFailed(const std::exception_ptr& reason) {
  DLog::LogException(reason);
  // Both counts go up, or IsFinished would wait for ever for a beatable monster that never came.
  ++createdCount;
  ++deadCount;
}

void SpawnOverTime::CollectDeaths() {
  const auto& dead = environment.DeadMonstersSoFar();
  for (; seenDeaths < dead.size(); ++seenDeaths) {
    // std::erase returns how many it removed, so the deaths of others add 0.
    deadCount += static_cast<int>(std::erase(livingMonsters, dead[seenDeaths].uniqueId));
  }
}

std::string SpawnOverTime::UnfinishedReason() const {
  if (!IsSpawnCompleted()) return "Spawn not completed";
  if (createdCount != TotalCount()) {
    return fmt::format("monsterCountSoFar {} != monsterSpawnIds.Count {}, monster id {}", TotalCount(),
                       createdCount, monsterId.StringValue());
  }
  return deadCount == TotalCount() ? "Unknown" : "monsterCountSoFar != deadMonsters.Count";
}

}  // namespace DungeonLogic
