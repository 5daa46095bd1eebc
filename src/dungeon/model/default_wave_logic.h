#pragma once

#include <memory>
#include <string>
#include <vector>

#include "dungeon/model/spawn_over_time.h"
#include "dungeon/model/triggers.h"

namespace DungeonLogic {

using MonsterCounts = std::vector<ZevoTuple<CharacterId, int>>;

// Monsters of one kind, once their trigger lets them come.
class DefaultChallenge final {
 public:
  DefaultChallenge(std::unique_ptr<Trigger> trigger, std::shared_ptr<SpawnOverTime> spawn);

  void Update(float dt);
  bool IsFinished() const { return startTrigger->IsFinished() && spawnOverTime->IsFinished(); }
  std::string UnfinishedReason() const;  // for developers
  ZevoTuple<CharacterId, int> ShowMonsterIdAndSpawnCount() const {
    return spawnOverTime->ShowMonsterIdAndSpawnCount();
  }

 private:
  std::unique_ptr<Trigger> startTrigger;
  std::shared_ptr<SpawnOverTime> spawnOverTime;
};

// Challenges side by side.
class DefaultWaveLogic final {
 public:
  void AddChallenge(DefaultChallenge challenge);

  void Update(float dt);
  bool IsFinished() const;
  std::string UnfinishedReason() const;  // of the first challenge that isn't finished
  const MonsterCounts& ShowMonsterIdAndSpawnCount() const { return monsterIdsAndSpawnCount; }

 private:
  std::vector<DefaultChallenge> challenges;
  MonsterCounts monsterIdsAndSpawnCount;
};

}  // namespace DungeonLogic
