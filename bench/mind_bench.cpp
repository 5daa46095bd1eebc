/*
 * Times the decisions of a crowd of AI agents apart from the rest of the frame. Crowd starts the
 * game with its assets, sets up the fight's systems, and creates one fighter of group A and then
 * the monsters of group B, each with an agent of its own. While it is built, application and world
 * run until the fighters have appeared. Afterwards only the agents are updated, so they think
 * about a world that stands still.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "ai/ai_component.h"
#include "ai/tree/ai_asset.h"
#include "app_shell/start_game.h"
#include "character_control/hero_state_machine_component.h"
#include "characters/character_templates.h"
#include "characters/fight_systems.h"
#include "engine/application.h"
#include "engine/camera/camera.h"
#include "engine/collision/collider.h"
#include "engine/context/context.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/promise_world.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/difficulty.h"
#include "interface/scenes/global_data.h"
#include "measure.h"
#include "skills/binding/default_environment.h"
#include "skills/spawner.h"

extern const char* const ASSETS_FOLDER;

// 50 monsters think for a frame, each by one of the shipped behaviours. They take less than 0.2 ms, and
// allocate nothing while they stay at what they do.

namespace {

constexpr float TICK = 1.0f / 60;
constexpr const char* BEHAVIOURS[] = {"MONSTER_1102", "MONSTER_5003", "MONSTER_5004", "MONSTER_5005",
                                      "MONSTER_5006", "MONSTER_5007", "BOSS_40012",   "BOSS_50000"};

// The scene under which the interface over the fight lies.
class CrowdContext final : public Engine::Context {
  void MapBindings() override { injectionBinder.Get<GlobalData>()->AddLastestContext(*this); }
};
class CrowdView final : public Engine::ContextView {
  void OnCreated() override { Begin(std::make_shared<CrowdContext>()); }
};

class Crowd final : private Spawner {
 public:
  explicit Crowd(int number) {
    // Configs, templates, model and systems all have to be in place before the first Add, which
    // creates a character from them and runs frames at once.
    configs->Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
    RegisterCharacterTemplates(*world);
    models.AddDefinition(
        {"1_1", Engine::Resources::Current().Require<Engine::Template>("Characters/Group_1/1/1_1")});
    AddFightSystems(*world, environment, configs, 0);
    PutGround();
    Add("A", 0);
    for (int i = 0; i < number; ++i) {
      // The monsters stand close together, a tenth of a unit apart: 50 of them fill x = 3 to 7.9,
      // with the one opponent at 0.
      Entity& monster = Add("B", 3 + static_cast<float>(i) / 10);
      // The behaviours are dealt out in turn. With 50 monsters the first two of the eight go to
      // seven monsters each, the other six to six each.
      behaviours.push_back(Engine::Resources::Current().Require<AISystem::AIAsset>(
          fmt::format("AI/Behaviour/{}", BEHAVIOURS[i % std::size(BEHAVIOURS)])));
      minds.push_back(std::make_unique<AISystem::AIAgent>(monster, behaviours.back().get(), *world, 1));
      minds.back()->Start();
    }
    for (int i = 0; i < 180; ++i) RunFrame();  // until all have appeared
  }

  void Think() {
    for (const auto& mind : minds) mind->Update(TICK);
  }

 private:
  // The first member, so that it is constructed before the map, camera and interface objects
  // below, and destroyed after them.
  struct Game : Engine::Application {
    Game() : Application({ASSETS_FOLDER, std::filesystem::temp_directory_path() / "game-bench"}) {
      DefineGame();
      // Bound before the view is added, because the view's context asks for GlobalData in
      // MapBindings.
      Engine::InjectionBinder::CrossContext().Bind(std::make_shared<GlobalData>());
      Engine::NewObject("View").Add<CrowdView>();
    }
  } app;

  // With a hero's body: what it knows is enough for every behaviour.
  Entity& Add(const std::string& group, float x) {
    const CharacterSurroundings run{*world, environment, *this, models, map, configs, Difficulty::Normal};
    Entity& fighter = *world->CreateEntity(TemplateName::Hero,
                                           CreateTemplateArgs(run, CharacterId(1, 1), 1, {x, 0}, group));
    // The entity is returned before its creation is complete, and it takes frames to get there.
    // The loop has no limit: a creation that never completed would keep it running for ever.
    while (!fighter.Require<EntityCreationPromiseComponent>().IsCompleted()) {
      RunFrame();
    }
    return fighter;
  }
  void RunFrame() {
    app.RunFrame(TICK);
    world->EntityWorld().Update(TICK);
  }
  // The top of the ground is at y = 0, the height at which Add places everybody, and it reaches
  // from x = -49.5 to 49.5, well beyond the crowd.
  void PutGround() {
    Engine::SceneObject& ground = Engine::NewObject("Ground");
    ground.SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::HardBlock));
    ground.transform.SetPosition({0, -1, 0});
    ground.Add<Engine::BoxCollider>().size = {99, 2, 10};
    map.bottom = ground;
  }
  // Add passes this object as the spawner of every character. A behaviour that calls for
  // reinforcements gets an exception, so the crowd can't grow unnoticed and distort the numbers.
  Engine::Promise<Entity*> SpawnEntity(const CharacterId&, int, float, float, SpawnSource, Direction,
                                       const std::vector<int>&, const std::string&) override {
    throw Engine::NotSupportedException("Nobody else comes");
  }

  SimplePool models;
  MapColliderBoundariesConfig& map = Engine::NewObject("Map").Add<MapColliderBoundariesConfig>();
  std::shared_ptr<ConfigManager> configs = std::make_shared<ConfigManager>();
  std::shared_ptr<PromiseWorld> world = PromiseWorld::Create();
  // Its initializer uses the world and the map, so both must be declared above it.
  Skills::DefaultEnvironment environment{{.camera = Engine::NewObject("Camera").Add<Engine::Camera>(),
                                          .uiRoot = Engine::NewObject("UI"),
                                          .promiseWorld = *world,
                                          .characterToControl = CharacterId(1, 1),
                                          .bossCharId = std::nullopt,
                                          .gameLoop = {},
                                          .mapColliders = map}};
  // Keeps the assets alive, since the agents get plain pointers to them. Declared before the
  // agents, it is destroyed after them.
  std::vector<std::shared_ptr<AISystem::AIAsset>> behaviours;
  std::vector<std::unique_ptr<AISystem::AIAgent>> minds;
};

void ThinkingMonsters(benchmark::State& state) {
  Crowd crowd(static_cast<int>(state.range(0)));
  // Ten seconds of thinking at 60 ticks each, so that what the behaviours do and allocate at their
  // start is over before the measurement.
  for (int i = 0; i < 600; ++i) crowd.Think();
  MeasureFrames(state, [&] { crowd.Think(); });
}
BENCHMARK(ThinkingMonsters)->ArgName("monsters")->Arg(50)->Unit(benchmark::kMicrosecond);

}  // namespace
