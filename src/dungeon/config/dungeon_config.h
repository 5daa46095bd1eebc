#pragma once

#include <string>
#include <vector>

#include "dungeon/config/dungeon_spawn_config.h"
#include "dungeon/model/cookies.h"

// What a dungeon's rules are built from. Rules are named by their full class names.
namespace DungeonLogic {

struct GoalConfig {
  std::string className;
  Cookies cookies;
};
struct LosingConditionConfig {
  std::string className;
  Cookies cookies;
};
struct TriggerConfig {
  std::string className;
  Cookies cookies;
};
struct SpawnConfig {
  Cookies cookies;
};
struct GateConfig {
  int id = 0;
  std::string className;
  Cookies cookies;
};
struct StageActivatorConfig {
  std::string className;
  Cookies cookies;
};

struct ChallengeConfig {
  TriggerConfig startTrigger;
  SpawnConfig spawnConfig;
};
struct WaveConfig {
  std::vector<ChallengeConfig> challengeList;
};
struct StageConfig {
  std::vector<GoalConfig> goalList;
  std::vector<LosingConditionConfig> losingConditionList;
  std::vector<WaveConfig> waveList;
};
struct DungeonConfig {
  std::vector<StageConfig> stageList;
  std::vector<GateConfig> gateList;
  std::vector<StageActivatorConfig> stageActivatorList;
};

// The dungeon that a map's text describes. In all of its stages everybody must be killed, and the hero must
// live. Fails for a trigger that isn't what its name says.
DungeonConfig DefaultDungeonConfig(const DungeonSpawnConfig::Config& config);

TriggerConfig DefaultTriggerConfig(const DungeonSpawnConfig::Trigger& trigger,
                                   const DungeonSpawnConfig::Spawn& spawn);
SpawnConfig DefaultSpawnConfig(const DungeonSpawnConfig::Spawn& spawn);

}  // namespace DungeonLogic
