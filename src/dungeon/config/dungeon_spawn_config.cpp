/*
 * Reads a dungeon's text into stages, waves, challenges and spawns, and answers which monsters
 * they bring. Deserialize reads the text first and then hands the positions down, because a wave's
 * place is given relative to its stage. The Members functions tie fields to their names in the
 * text, so renaming one there changes which texts can be read. The questions about monsters go
 * over the challenges in their order in the text.
 */
#include "dungeon/config/dungeon_spawn_config.h"

#include <algorithm>

#include "engine/scene/field_list.h"

namespace {

// Calls visit(spawn) for every challenge, in order.
template <class Visit>
void ForEachSpawn(const DungeonSpawnConfig::Stage& stage, const Visit& visit) {
  for (const auto& wave : stage.waves) {
    for (const auto& challenge : wave.challenges) visit(challenge.spawn);
  }
}

}  // namespace

// The text alone is a field; configObject is worked out from it in Deserialize.
void DungeonSpawnConfig::Fields(Engine::FieldList& fields) { fields("config", config); }

void DungeonSpawnConfig::Deserialize() {
  configObject = config.Read<Config>();
  // Reading replaces the whole object, so the positions have to be handed down again each time.
  for (Stage& stage : configObject.stages) stage.UpdateWorldPositionOfChildren();
}

void DungeonSpawnConfig::Stage::UpdateWorldPositionOfChildren() {
  for (Wave& wave : waves) wave.SetStagePosition(position);
}

void DungeonSpawnConfig::Wave::SetStagePosition(const glm::vec2& position) {
  // A stage at (10, 0) and a wave at (5, 2) give (15, 2). The spawn's own relative position isn't
  // included. The result is stored, so it has to be renewed when a stage or wave moves.
  for (Challenge& challenge : challenges) challenge.spawn.wavePosition = position + relativePosition;
}

// ---- who will come ----

int DungeonSpawnConfig::Config::CountMonster() const {
  int count = 0;
  for (const Stage& stage : stages) {
    // Adds up monsters, not challenges: two challenges with counts 3 and 5 give 8.
    ForEachSpawn(stage, [&](const Spawn& spawn) { count += spawn.spawnCount; });
  }
  return count;
}

std::vector<std::string> DungeonSpawnConfig::Config::ListAllMonsterId() const {
  std::vector<std::string> ids;
  for (const Stage& stage : stages) {
    // One id for each challenge, whatever its spawnCount. A monster in several challenges is
    // listed several times.
    ForEachSpawn(stage, [&](const Spawn& spawn) { ids.push_back(spawn.monsterId); });
  }
  return ids;
}

OrderedMap<std::string, int> DungeonSpawnConfig::Config::ShowHighestSpawnCountForEachMonster() const {
  OrderedMap<std::string, int> highest;
  for (const Stage& stage : stages) {
    // Starts afresh for each stage, so that stages are compared and not added up.
    OrderedMap<std::string, int> ofStage;
    ForEachSpawn(stage, [&](const Spawn& spawn) {
      int& count = highest[spawn.monsterId];
      // Counts the challenges that name the monster, not their spawnCount. With two such
      // challenges in one stage and three in another the result is 3. A new id starts at 0 in both
      // maps.
      count = std::max(count, ++ofStage[spawn.monsterId]);
    });
  }
  return highest;
}

// ---- the text ----

void DungeonSpawnConfig::TimeTrigger::Members(Engine::MemberList& members) {
  // Each kind of trigger lists the common name itself, next to its own value.
  members("triggerName", triggerName);
  members("waitTime", waitTime);
}

void DungeonSpawnConfig::DistanceTrigger::Members(Engine::MemberList& members) {
  members("triggerName", triggerName);
  members("distance", distance);
}

void DungeonSpawnConfig::Spawn::Members(Engine::MemberList& members) {
  // wavePosition is left out, since SetStagePosition works it out after reading.
  members("monsterId", monsterId);
  members("monsterLevel", monsterLevel);
  members("relativePosition", relativePosition);
  members("spawnLocation", spawnLocation);
  members("xAxisAmplitude", xAxisAmplitude);
  members("xAxisDensity", xAxisDensity);
  members("spawnInterval", spawnInterval);
  members("spawnCount", spawnCount);
  members("facingDirection", facingDirection);
  members("skillPool", skillPool);
}

void DungeonSpawnConfig::Challenge::Members(Engine::MemberList& members) {
  members("trigger", trigger);
  members("spawn", spawn);
}

void DungeonSpawnConfig::Wave::Members(Engine::MemberList& members) {
  members("relativePosition", relativePosition);
  members("challenges", challenges);
}

void DungeonSpawnConfig::Stage::Members(Engine::MemberList& members) {
  members("position", position);
  members("waves", waves);
}

void DungeonSpawnConfig::Gate::Members(Engine::MemberList& members) {
  // DefaultDungeonConfig uses just the number of gates, not these two values.
  members("location", location);
  members("prefabPath", prefabPath);
}

void DungeonSpawnConfig::StageActivator::Members(Engine::MemberList& members) {
  members("location", location);
}

void DungeonSpawnConfig::Config::Members(Engine::MemberList& members) {
  // The top level of the text, from which Deserialize reaches all the rest.
  members("heroPosition", heroPosition);
  members("stages", stages);
  members("gates", gates);
  members("stageActivators", stageActivators);
}
