/*
 * Runs the challenges of a wave in parallel, each waiting for its own trigger before it spawns. A
 * wave is finished when every challenge has both fired and spawned all it has to, whether or not
 * the monsters are dead.
 */
#include "dungeon/model/default_wave_logic.h"

#include <algorithm>

#include "foundation/not_null_reference.h"

namespace DungeonLogic {

DefaultChallenge::DefaultChallenge(std::unique_ptr<Trigger> trigger, std::shared_ptr<SpawnOverTime> spawn)
    : startTrigger(std::move(trigger)), spawnOverTime(std::move(spawn)) {
  NotNullReference::Check(startTrigger, "startTrigger");
  NotNullReference::Check(spawnOverTime, "spawnOverTime");
}

void DefaultChallenge::Update(float dt) {
  // Time goes either to the trigger or to the spawn, never to both: the update in which the
  // trigger finishes spawns nothing, and spawning begins with the next one.
  if (startTrigger->IsFinished()) {
    spawnOverTime->Update(dt);
  } else {
    startTrigger->Update(dt);
  }
}

std::string DefaultChallenge::UnfinishedReason() const {
  if (!startTrigger->IsFinished()) return startTrigger->UnfinishedReason();
  return spawnOverTime->IsFinished() ? "Unknown" : spawnOverTime->UnfinishedReason();
}

void DefaultWaveLogic::AddChallenge(DefaultChallenge challenge) {
  // Must come before the move, which leaves the challenge without its spawn.
  monsterIdsAndSpawnCount.push_back(challenge.ShowMonsterIdAndSpawnCount());
  challenges.push_back(std::move(challenge));
}

void DefaultWaveLogic::Update(float dt) {
  for (DefaultChallenge& challenge : challenges) challenge.Update(dt);
}

bool DefaultWaveLogic::IsFinished() const {
  // A wave without challenges counts as finished right away.
  return std::all_of(challenges.begin(), challenges.end(),
                     [](const DefaultChallenge& challenge) { return challenge.IsFinished(); });
}

std::string DefaultWaveLogic::UnfinishedReason() const {
  for (const DefaultChallenge& challenge : challenges) {
    if (!challenge.IsFinished()) return challenge.UnfinishedReason();
  }
  return "Unknown";
}

}  // namespace DungeonLogic
