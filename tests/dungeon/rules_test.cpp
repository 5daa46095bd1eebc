/*
 * Sets up the shipped configs, an environment without gates and a hero under the control of the
 * test, and plays the spawner for the rules. A spawn request creates a bare entity, reports it to
 * the environment and records it in spawned, from where a test can pick it up and pass it to Kill.
 */
#include "dungeon/rules_test.h"

#include "app_shell/start_game.h"
#include "game_data/config/characters/hero_and_monster_config.h"

using DungeonLogic::Cookies;
using DungeonLogic::DefaultChallenge;
using DungeonLogic::DefaultDungeonEnvironment;
using DungeonLogic::DefaultWaveLogic;
using DungeonLogic::SpawnOverTime;
using DungeonLogic::WaitForSecondsTrigger;

RulesTest::RulesTest() : ApplicationTest(ASSETS_FOLDER) {
  DefineGame();
  configs.Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
  environment = std::make_shared<DefaultDungeonEnvironment>(*this, DefaultDungeonEnvironment::Gates{});
  environment->SetHero(hero);
}

Engine::Promise<Entity*> RulesTest::SpawnEntity(const CharacterId& id, int, float spawnX, float, SpawnSource,
                                                Direction, const std::vector<int>&, const std::string&) {
  // Ids count from 1 in the order of the spawns, and stay unique as long as nothing is removed
  // from spawned.
  Entity* const entity = world.CreateEntity(static_cast<std::int64_t>(spawned.size()) + 1);
  environment->AddSpawnedMonster(entity->UniqueId(), true);
  spawned.push_back({entity, id, spawnX, {}});
  const Engine::Promise<Entity*> ready = spawned.back().ready;
  // The environment has counted the monster by now, even if it is held back and its promise stays
  // open.
  if (!isHeldBack) ready.Resolve(entity);
  return ready;
}

void RulesTest::Kill(const Spawned& monster) const {
  // Reports the death to the environment and nothing else; the entity remains in the world.
  environment->AddDeadMonster({0, monster.kind, monster.entity->UniqueId()});
}

DefaultChallenge RulesTest::Challenge(float waitTime, int count, const std::string& kind) {
  return {std::make_unique<WaitForSecondsTrigger>(Cookies::Of(waitTime)),
          std::make_shared<SpawnOverTime>(*environment, Characters(), Difficulty::Normal,
                                          Cookies::Of(kind, 1, 1, count, 10, 0, 2, 4, "Left", "1", 1))};
}

std::unique_ptr<DefaultWaveLogic> RulesTest::Wave(std::vector<DefaultChallenge> challenges) {
  auto wave = std::make_unique<DefaultWaveLogic>();
  for (DefaultChallenge& challenge : challenges) wave->AddChallenge(std::move(challenge));
  return wave;
}

const JsonConfig::Model::HeroAndMonsterConfig& RulesTest::Characters() const {
  return configs.GetConfig<JsonConfig::Model::HeroAndMonsterConfig>();
}
