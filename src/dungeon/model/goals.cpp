/*
 * Decides when a stage's goals are reached by polling the environment. One goal asks whether the
 * waves are over and the monsters dead; the counting goals share KillCountGoal::Update, which
 * walks the growing list of deaths and lets the subclass's Counts pick those that matter.
 */
#include "dungeon/model/goals.h"

#include "dungeon/model/default_stage.h"

namespace DungeonLogic {

void KillAllEnemyGoal2::Update(float dt) {
  elapsed += dt;
  if (elapsed < interval) return;
  // The remainder is carried over: 0.6 seconds leave 0.1 towards the next check.
  elapsed -= interval;
  achieved =
      achieved || (stage->AreAllWavesFinished() && environment.AreAllBeatableMonstersFromCurrentStageDead());
}

std::string KillAllEnemyGoal2::Reason() const {
  if (!stage->AreAllWavesFinished()) return "All waves of stage is not finished";
  if (!environment.AreAllBeatableMonstersFromCurrentStageDead()) {
    return "There are beatable monsters from current stage alive";
  }
  // Both halves can hold already while Update still waits for its next check.
  return "Unknown";
}

void KillCountGoal::Update(float) {
  const Environment::Monsters& dead = environment.DeadMonstersSoFar();
  // Unless the constructor set it to 0, the first update skips the deaths so far: with 5 in the
  // list, counting starts at index 5.
  if (!seenDeaths) seenDeaths = dead.size();
  for (; *seenDeaths < dead.size(); ++*seenDeaths) {
    if (Counts(dead[*seenDeaths])) ++killCount;
  }
}

KillAllEnemyGoal::KillAllEnemyGoal(const Environment& runEnvironment, const Cookies& cookies)
    : KillCountGoal(runEnvironment, cookies.Int(0)) {}

KillEnemyOfSpecificIdGoal::KillEnemyOfSpecificIdGoal(const Environment& runEnvironment,
                                                     const Cookies& cookies)
    : KillCountGoal(runEnvironment, cookies.Int(1)), monsterId(cookies.Text(0)) {}

std::string KillEnemyOfSpecificIdGoal::Reason() const {
  return fmt::format("Kill count of monster of id {} is {}", monsterId.StringValue(), Progress());
}

KillSpecificTypeOfEnemyGoal::KillSpecificTypeOfEnemyGoal(const Environment& runEnvironment,
                                                         const Cookies& cookies)
    : KillCountGoal(runEnvironment, cookies.Int(1)), monsterType(ParseEnum<MonsterType>(cookies.Text(0))) {
  CountFromBeginningOfRun();
}

std::string KillSpecificTypeOfEnemyGoal::Reason() const {
  return fmt::format("Killed count of monster of type {} is {}", EnumText(monsterType), Progress());
}

}  // namespace DungeonLogic
