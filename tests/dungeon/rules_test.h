#pragma once

#include "dungeon/model/default_dungeon_environment.h"
#include "dungeon/model/default_stage.h"
#include "entity_world/entity_world.h"
#include "game_data/config/config_manager.h"
#include "support/application_test.h"

// A run without a fight: monsters come at once unless they are held back, and they and the hero do what a
// test says. The kinds are those of the shipped game.
class RulesTest : public ApplicationTest, public Spawner {
 protected:
  RulesTest();

  struct Hero final : DungeonLogic::Character {
    glm::vec2 Position() const override { return position; }
    bool IsDead() const override { return isDead; }

    glm::vec2 position{0, 0};
    bool isDead = false;
  };
  const std::shared_ptr<Hero> hero = std::make_shared<Hero>();

  struct Spawned {
    Entity* entity;
    CharacterId kind;
    float x;
    Engine::Promise<Entity*> ready;
  };
  std::vector<Spawned> spawned;  // in order
  bool isHeldBack = false;
  void Kill(const Spawned& monster) const;

  // So many monsters, one every second, once the time has passed.
  DungeonLogic::DefaultChallenge Challenge(float waitTime, int count, const std::string& kind = "5004_1");
  static std::unique_ptr<DungeonLogic::DefaultWaveLogic> Wave(
      std::vector<DungeonLogic::DefaultChallenge> challenges);

  const JsonConfig::Model::HeroAndMonsterConfig& Characters() const;

  ConfigManager configs;
  EntityWorld world;
  std::shared_ptr<DungeonLogic::DefaultDungeonEnvironment> environment;

 private:
  Engine::Promise<Entity*> SpawnEntity(const CharacterId& id, int level, float spawnX, float spawnY,
                                       SpawnSource spawnSource, Direction facingDirection,
                                       const std::vector<int>& spawnSkillLevelPool,
                                       const std::string& entityGroup) override;
};
