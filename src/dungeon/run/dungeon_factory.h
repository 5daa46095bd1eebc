#pragma once

#include <memory>

#include "dungeon/config/dungeon_config.h"
#include "dungeon/model/dungeon_logic.h"
#include "game_data/config/dungeons/difficulty.h"

class DamageSystem;
class EntitySpawner;
class PromiseWorld;

namespace DungeonLogic {

// Builds the rules that a configuration names, and lets them see a run.
class DungeonFactory final {
 public:
  struct Run {
    EntitySpawner& entitySpawner;
    CharacterId heroId;
    DefaultDungeonEnvironment::Gates gates;  // of the configured ones, in their order
    DamageSystem& damageSystem;
    PromiseWorld& world;
    const JsonConfig::Model::HeroAndMonsterConfig& characters;
    Difficulty difficulty;
  };
  DungeonFactory(DungeonConfig config, Run observedRun);

  // Ready to start up. Fails for a class or a cookie that can't be, and for a monster without stats.
  std::shared_ptr<DungeonLogic> CreateDungeon() const;

 private:
  std::shared_ptr<DefaultDungeonEnvironment> CreateEnvironment() const;

  DungeonConfig dungeonConfig;
  Run run;
};

}  // namespace DungeonLogic
