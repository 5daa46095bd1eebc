#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "dungeon/config/dungeon_spawn_config.h"
#include "dungeon/run/dungeon_logic_driver.h"
#include "dungeon/run/update_game_loop.h"
#include "engine/core/clock.h"
#include "entity_world/templates/simple_pool.h"
#include "foundation/identifiers/character_id.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "skills/binding/default_environment.h"

class MainCharacterData;

// Everything that one run of a dungeon consists of. It is built step by step, runs frame by frame from the
// last steps on, and stands still for ever as soon as nobody holds it. Made with make_shared.
class DungeonRun final : public std::enable_shared_from_this<DungeonRun> {
 public:
  struct Request {
    ::DungeonId dungeonId;
    std::shared_ptr<MainCharacterData> hero;
    std::shared_ptr<ConfigManager> configManager;
    Engine::Ref<Engine::SceneObject> uiRoot;       // over which the fight fades and shakes
    Engine::Ref<Engine::SceneObject> contextView;  // goes when the run is left or begins anew
  };
  explicit DungeonRun(Request startRequest);
  ~DungeonRun();

  // The steps, in their order. Each needs what the ones before have built.
  Engine::Promise<> InitMapVisual();
  Engine::Promise<> InitGameLoop();
  Engine::Promise<> PreloadCharacterPrefabsAndSkills();
  Engine::Promise<> InitCharacterGameObjectPool();
  Engine::Promise<> InitPromiseWorld();
  Engine::Promise<> InitDungeonLogic();
  Engine::Promise<> StartDungeonLogic();
  Engine::Promise<> SpawnEntityToControl();  // ends when he is there

  // Until then time stands still, for nobody would see the hero arrive.
  void Begin();

  // What they have built.
  const ::DungeonId& DungeonId() const { return request.dungeonId; }
  const JsonConfig::Model::DungeonConfig::Node& Node() const { return *node; }
  const DungeonSpawnConfig& SpawnConfig() const { return *spawnConfig; }
  Engine::SceneObject& MapTerrain() const { return *terrain; }
  PromiseWorld& World() const { return *world; }
  ::EntitySpawner& EntitySpawner() const { return *entitySpawner; }
  DungeonLogic::DungeonLogic& Rules() const { return *dungeonLogic; }
  DungeonLogicDriver& Driver() const { return *driver; }
  const CharacterId& CharacterIdOfCharacterToControl() const { return heroId; }
  std::uint32_t UidOfCharacterToControl() const { return heroUid; }

 private:
  Engine::Promise<DungeonLogic::DefaultDungeonEnvironment::Gates> LoadGates() const;
  void BuildDungeon(const DungeonLogic::DefaultDungeonEnvironment::Gates& gates);
  template <class T>
  const T& Config() const;

  const Request request;
  const CharacterId heroId;
  std::uint32_t heroUid = 0;  // kept free in the world until he comes

  const JsonConfig::Model::DungeonConfig::Node* node = nullptr;
  std::shared_ptr<const DungeonSpawnConfig> spawnConfig;
  Engine::Ref<Engine::SceneObject> camera;
  Engine::Ref<Engine::SceneObject> terrain;
  Engine::Ref<MapColliderBoundariesConfig> mapCollider;

  // Entities lean on all of this, so their world comes last and goes first.
  struct Kind {
    CharacterId id;
    int count;  // at the same time, about
  };
  std::vector<Kind> charactersThatSpawnInDungeon;
  SimplePool characterGameObjectPool{"CharacterGameObjectPool"};
  std::shared_ptr<UpdateGameLoop> gameLoop;
  std::optional<Skills::DefaultEnvironment> environment;
  std::shared_ptr<::EntitySpawner> entitySpawner;
  std::shared_ptr<DungeonLogic::DungeonLogic> dungeonLogic;
  Engine::Ref<DungeonLogicDriver> driver;
  std::shared_ptr<PromiseWorld> world;

  std::shared_ptr<UserInputPollingPhase> userInputPollingPhase = std::make_shared<UserInputPollingPhase>();
  std::shared_ptr<PreWorldUpdatePhase> preWorldUpdatePhase = std::make_shared<PreWorldUpdatePhase>();
  std::shared_ptr<PostWorldUpdatePhase> postWorldUpdatePhase = std::make_shared<PostWorldUpdatePhase>();
  Engine::TaskHandle lateUpdate;
  Engine::Clock::Hold standstill;  // before it begins
};
