/*
 * Builds a dungeon run in steps and takes it down again. Most steps return a promise and leave
 * their results in members that later steps read: the map gives the node, the spawn configuration
 * and the camera; from these come the characters and their pool, then the world, the spawner and
 * the rules. A step must therefore not start before the promise of the one it builds on has been
 * fulfilled. The hero is created last, and Begin then lets time run and connects everything to the
 * game loop.
 */
#include "dungeon/run/dungeon_run.h"

#include "characters/character_templates.h"
#include "characters/fight_systems.h"
#include "dungeon/rewards/counted_deaths.h"
#include "dungeon/rewards/power_up_runes.h"
#include "dungeon/run/dungeon_factory.h"
#include "dungeon/run/dungeon_prefab_config_loader.h"
#include "dungeon/run/dungeon_timer_system.h"
#include "dungeon/run/stage_camera_controller.h"
#include "engine/core/while_alive.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/components/character_model_loader.h"
#include "entity_world/entities/entity_group.h"
#include "foundation/dlog.h"
#include "foundation/loading/resource_loader_promise.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/stat_utils.h"
#include "modifiers/damage/damage_system.h"
#include "projectiles/projectile_template.h"
#include "skills/preload/resource_preload.h"

using JsonConfig::Model::HeroAndMonsterConfig;

namespace {

// After everything has moved. A failure costs the rest of that frame's pass.
Engine::Task LateUpdate(std::weak_ptr<PromiseWorld> world) {
  while (const std::shared_ptr<PromiseWorld> held = world.lock()) {
    // A failure is caught inside the loop, so the task itself goes on and tries again in the next
    // frame.
    DLog::Guarded([&] { held->EntityWorld().LateUpdate(); });
    co_await Engine::NextFrame();
  }
}

}  // namespace

template <class T>
const T& DungeonRun::Config() const {
  return request.configManager->GetConfig<T>();
}

// heroId is read from request, not from startRequest, which has been moved from by then. This
// needs request to be declared before heroId in the class.
DungeonRun::DungeonRun(Request startRequest)
    : request(std::move(startRequest)), heroId(MiscExtension::CharacterId(*request.hero)) {}

// Works for a run that got only part of the way: the loop may not exist yet and the driver may be
// unset or already destroyed. The loop is stopped first, so that no phase is called while the
// driver lets go of the run.
DungeonRun::~DungeonRun() {
  if (gameLoop != nullptr) gameLoop->TaskHandle().Kill();
  gameLoop = nullptr;  // and with it those whom it called
  lateUpdate.Kill();
  if (driver) driver->End();
}

// ---- the map ----

Engine::Promise<> DungeonRun::InitMapVisual() {
  using namespace DungeonPrefabConfigLoader;
  // A pointer into the configuration, not a copy; later steps read map names and difficulty
  // through it.
  node = &Config<JsonConfig::Model::DungeonConfig>().FindNode(request.dungeonId.MapId(),
                                                              request.dungeonId.NodeId());
  // These three loads begin at once, side by side with that of the spawn configuration. The chain
  // below only waits for them.
  const auto prefabs = Engine::All<Prefab>({LoadCameraPrefab(node->mapId, node->camera),
                                            LoadTerrainPrefab(node->mapId, node->terrain),
                                            LoadTerrainColliderPrefab(node->mapId, node->terrainCollider)});
  return LoadSpawnConfig(node->mapId, node->spawner)
      .Then(Engine::WhileAlive(this,
                               [this, prefabs](const auto& loaded) {
                                 spawnConfig = loaded;
                                 // Returning the promise makes the next step wait for all three
                                 // prefabs as well.
                                 return prefabs;
                               }))
      .Then(Engine::WhileAlive(this, [this](const std::vector<Prefab>& loaded) {
        // The indices follow the order in which the loads were listed above: camera, terrain,
        // collider. A change there has to be made here too.
        camera = Engine::Instantiate(loaded[0]->Root());
        terrain = Engine::Instantiate(loaded[1]->Root());
        mapCollider = Engine::Instantiate(loaded[2]->Root()).Require<MapColliderBoundariesConfig>();
      }));
}

Engine::Promise<> DungeonRun::InitGameLoop() {
  constexpr int FRAMES_PER_SECOND = 60;
  Engine::Clock::Current().SetTargetFrameRate(FRAMES_PER_SECOND);
  gameLoop = std::make_shared<UpdateGameLoop>("Dungeon", FRAMES_PER_SECOND);
  // The loop runs from here on, but the phases of this run join it only in Begin, when everything
  // they need exists.
  gameLoop->Start();
  // There is nothing to wait for; the promise lets this step stand in a chain with the others.
  return Engine::Promise<>::Resolved();
}

// ---- who can come ----

Engine::Promise<> DungeonRun::PreloadCharacterPrefabsAndSkills() {
  // Keyed by the id as text, so a character is loaded once, however many sources name it.
  OrderedMap<std::string, int> highestCounts =
      spawnConfig->ConfigObject().ShowHighestSpawnCountForEachMonster();
  // The hero isn't spawned by the configuration's waves but by SpawnEntityToControl, and must be
  // added by hand. Should the id be listed all the same, its count becomes 1.
  highestCounts[heroId.StringValue()] = 1;
  // Runes and blood come from deaths during the fight. Adding them here has their resources loaded
  // before the first one appears.
  for (const CharacterId& rune : PowerUpRunes::CHARACTER_ID_OF_RUNE) highestCounts[rune.StringValue()] = 1;
  highestCounts[SPILLED_BLOOD.StringValue()] = 1;

  std::vector<Engine::Promise<>> loads;
  for (const auto& [id, count] : highestCounts) {
    // The list keeps the order of the map, and InitCharacterGameObjectPool relies on the list not
    // changing while its models load. The reference is used only within this pass, before another
    // element is added.
    const Kind& kind = charactersThatSpawnInDungeon.emplace_back(Kind{CharacterId(id), count});
    loads.push_back(Skills::ResourcePreload::Load(
        {kind.id, Config<HeroAndMonsterConfig>().ListAllSortedSkillIdOf(kind.id)}));
  }
  return Engine::All(loads);
}

Engine::Promise<> DungeonRun::InitCharacterGameObjectPool() {
  std::vector<Engine::Promise<std::shared_ptr<Engine::Template>>> loads;
  for (const Kind& kind : charactersThatSpawnInDungeon) loads.push_back(CharacterModelLoader::Load(kind.id));
  return Engine::All(loads).Then(Engine::WhileAlive(this, [this](const auto& models) {
    for (std::size_t i = 0; i < models.size(); ++i) {
      // Models and kinds are matched by index: one load was started for each kind, in the same
      // order.
      const Kind& kind = charactersThatSpawnInDungeon[i];
      // Half the highest count, rounded down, but at least 1: a count of 7 gives 3, and the hero's
      // 1 gives 1 instead of 0.
      characterGameObjectPool.AddDefinition({kind.id.StringValue(), models[i], std::max(1, kind.count / 2)});
    }
    // Only after the loop, when all kinds have been defined.
    characterGameObjectPool.WarmUp();
  }));
}

// ---- the world ----

Engine::Promise<> DungeonRun::InitPromiseWorld() {
  world = PromiseWorld::Create();
  // Templates are set before anything can be created in this world, since creation asks for them
  // by name.
  RegisterCharacterTemplates(*world);
  world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());
  // Set aside now because the fight systems are told the hero's id here, long before
  // SpawnEntityToControl creates the hero with it.
  heroUid = world->ObtainNextEntityUniqueId();
  // Can't be made any earlier: it needs the world, the camera and collider of the map, and the
  // game loop.
  environment.emplace(Skills::DefaultEnvironment::Dependencies{.camera = camera->Find<Engine::Camera>(),
                                                               .uiRoot = request.uiRoot,
                                                               .promiseWorld = *world,
                                                               .characterToControl = heroId,
                                                               .bossCharId = std::nullopt,
                                                               .gameLoop = gameLoop,
                                                               .mapColliders = mapCollider});
  world->EntityWorld().SystemManager().SetSystem(std::make_shared<DungeonTimerSystem>(), GameLoopType::Update,
                                                 2);
  // The step is done only when the fight systems report that they have been created.
  return AddFightSystems(*world, *environment, request.configManager, heroUid)->CreationPromise();
}

// ---- the rules ----

Engine::Promise<> DungeonRun::InitDungeonLogic() {
  // The driver is already in the scene, though switched off; this step only finds it, and
  // StartDungeonLogic wakes it.
  driver = Engine::SceneManager::Current().FindComponent<DungeonLogicDriver>();
  entitySpawner = std::make_shared<::EntitySpawner>(
      ::EntitySpawner::Dependencies{.world = *world,
                                    .configManager = request.configManager,
                                    .mapCollider = mapCollider,
                                    .environment = *environment,
                                    .difficulty = node->ShowDifficulty(),
                                    .characterGameObjectPool = characterGameObjectPool});
  // The rules are built after the gates, since the factory takes the finished objects.
  return LoadGates().Then(Engine::WhileAlive(this, [this](const auto& gates) { BuildDungeon(gates); }));
}

Engine::Promise<DungeonLogic::DefaultDungeonEnvironment::Gates> DungeonRun::LoadGates() const {
  using Gate = Engine::Ref<Engine::SceneObject>;
  std::vector<Engine::Promise<Gate>> loads;
  for (const auto& gate : spawnConfig->ConfigObject().gates) {
    // Each gate is put into the scene as soon as its own prefab is there, so they may appear in
    // any order. The result still has the order of the configuration, by which the rules find
    // them.
    loads.push_back(ResourceLoaderPromise::Load<Engine::Template>(gate.prefabPath, Utils::Context::Dungeon,
                                                                  ResourceLoadMode::Async)
                        .Then([location = gate.location](const auto& prefab) {
                          // The location was copied into the handler, which runs after the loop
                          // has moved on. It has two coordinates; the third is 0.
                          Engine::SceneObject& object = Engine::Instantiate(prefab->Root());
                          object.transform.SetPosition({location, 0});
                          return Gate(object);
                        }));
  }
  return Engine::All(loads);
}

void DungeonRun::BuildDungeon(const DungeonLogic::DefaultDungeonEnvironment::Gates& gates) {
  // The factory lives only for this call. What has to go on listening holds the environment, not
  // the factory.
  const DungeonLogic::DungeonFactory factory(DungeonLogic::DefaultDungeonConfig(spawnConfig->ConfigObject()),
                                             {.entitySpawner = *entitySpawner,
                                              .heroId = heroId,
                                              .gates = gates,
                                              .damageSystem = DamageSystem::Instance(),
                                              .world = *world,
                                              .characters = Config<HeroAndMonsterConfig>(),
                                              .difficulty = node->ShowDifficulty()});
  dungeonLogic = factory.CreateDungeon();
  // Added before the rules start, so that it is there for whatever they raise on starting.
  camera->Add<StageCameraController>(*dungeonLogic);
  dungeonLogic->StartUp();
  dungeonLogic->Start();
}

// ---- running ----

Engine::Promise<> DungeonRun::StartDungeonLogic() {
  driver->SwitchOn(true);
  // The driver gets shares in the same objects that this class holds, so both see one world, one
  // set of rules and one set of phases.
  driver->Start_({.world = world,
                  .dungeonLogic = dungeonLogic,
                  .entitySpawner = entitySpawner,
                  .userInputPollingPhase = userInputPollingPhase,
                  .preWorldUpdatePhase = preWorldUpdatePhase,
                  .postWorldUpdatePhase = postWorldUpdatePhase,
                  .camera = camera,
                  .contextView = request.contextView});
  // Time stands still for as long as this is held, so the hero can be created without the fight
  // going on. Begin gives it up.
  standstill = Engine::Clock::Current().Pause();
  return Engine::Promise<>::Resolved();
}

// Has to come after InitDungeonLogic: it uses the spawner, and the rules learn who the hero is
// from the creation event, to which the factory subscribes there.
Engine::Promise<> DungeonRun::SpawnEntityToControl() {
  const auto args = CreateTemplateArgs({.world = *world,
                                        .environment = *environment,
                                        .spawner = *entitySpawner,
                                        .models = characterGameObjectPool,
                                        .map = mapCollider,
                                        .configs = request.configManager,
                                        .difficulty = node->ShowDifficulty()},
                                       heroId, static_cast<int>(request.hero->GetLevel()),
                                       spawnConfig->ConfigObject().heroPosition, EntityGroup::GROUP_A);
  // Put in after the arguments have been made, so that the hero fights with the totals of the
  // player's own character.
  args->SetEntry(TemplateArgsName::Stats, std::make_shared<CharacterStats>(StatUtils::GetTotalStat(
                                              *request.hero, *request.configManager)));
  args->SetEntry(TemplateArgsName::MainCharacterData, request.hero);
  // Uses the id set aside in InitPromiseWorld; with another one the fight systems would look for a
  // hero that doesn't exist.
  return world
      ->CreateEntityAsPromise(Config<HeroAndMonsterConfig>().FindBasicStats(heroId).ShowTemplateName(), args,
                              heroUid)
      .Then([](const Entity*) {});
}

// Call this once, after the hero has been created. Each phase is registered anew, so a second call
// would add them all again.
void DungeonRun::Begin() {
  standstill.reset();
  // Registered in the order of a tick: input, what comes before the world, the world, what comes
  // after it, and last the rules, which then judge what the tick has brought about.
  gameLoop->RegisterSimTimeObserver(userInputPollingPhase);
  gameLoop->RegisterSimTimeObserver(preWorldUpdatePhase);
  gameLoop->RegisterSimTimeObserver(std::make_shared<WorldUpdatePhase>(world));
  gameLoop->RegisterSimTimeObserver(postWorldUpdatePhase);
  gameLoop->RegisterSimTimeObserver(dungeonLogic);
  // Kept in a member so that the destructor can kill it; it runs apart from the game loop, in the
  // late segment of each frame.
  lateUpdate =
      Engine::TaskRunner::Shared().Start(LateUpdate(world), Engine::Segment::LateUpdate, gameLoop->Name());
}
