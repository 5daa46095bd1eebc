#pragma once

#include <memory>
#include <string>
#include <vector>

#include "dungeon/model/cookies.h"
#include "dungeon/model/environment.h"
#include "foundation/collections/zevo_tuple.h"

namespace JsonConfig::Model {
class HeroAndMonsterConfig;
}
enum class Difficulty;

namespace DungeonLogic {

// Sends monsters of one kind, some at a time, and watches until all of them are dead. Made with make_shared:
// a monster may be ready only when the fight is over. One that fails to get ready counts as dead.
//
// Cookies: the kind, how many at a time, the seconds between two times, how many times, the place's x and y,
// the width of the band that begins there, how many places it has, the Direction that they face, the levels
// of their skills, their own level.
class SpawnOverTime final : public std::enable_shared_from_this<SpawnOverTime> {
 public:
  SpawnOverTime(const Environment& runEnvironment, const JsonConfig::Model::HeroAndMonsterConfig& characters,
                Difficulty difficulty, const Cookies& cookies);

  void Update(float dt);  // at most once all that are due at a time
  bool IsSpawnCompleted() const { return spawnCountSoFar >= spawnCount; }
  bool IsFinished() const;               // also when it waits for nobody
  std::string UnfinishedReason() const;  // for developers
  ZevoTuple<CharacterId, int> ShowMonsterIdAndSpawnCount() const { return {monsterId, TotalCount()}; }

 private:
  int TotalCount() const { return monsterCount * spawnCount; }
  void Spawn();
  float Random() const;  // the x of the next monster
  void OnCreated(std::int64_t uniqueId);
  void OnFailed(const std::exception_ptr& reason);
  void CollectDeaths();

  const Environment& environment;

  CharacterId monsterId;
  int monsterCount;
  float spawnInterval;
  int spawnCount;
  float spawnX;
  float spawnY;
  float xAxisAmplitude;
  int xAxisDensity;
  Direction facingDirection;
  std::vector<int> spawnSkillLevelPool;
  int monsterLevel;
  std::string group;
  bool isBeatable;

  int spawnCountSoFar = 0;
  float elapsedTimeSinceLastSpawn;
  std::vector<std::int64_t> livingMonsters;
  int createdCount = 0;
  int deadCount = 0;
  std::size_t seenDeaths = 0;  // of the environment's
};

}  // namespace DungeonLogic
