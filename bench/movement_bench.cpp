/*
 * Times the movement system's update for characters on a wide map, who either dash along the
 * ground or fall towards it. Map builds the boxes and tells the config which of them are the
 * bottom, left and right boundaries. AddRunner makes one character and gives it a single request,
 * chosen by its height. The application must exist before the Map, whose members create scene
 * objects.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "app_shell/start_game.h"
#include "engine/application.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/movement_system.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/fall_request.h"
#include "entity_world/promise_world.h"
#include "measure.h"

// One movement step of all characters of a full map of 30 boxes. 400 take less than a millisecond, and
// nothing is allocated.

namespace {

// Movable and fallable, so that neither the dash nor the fall is ruled out by the traits.
struct Runner final : MovementTraits {
  float MoveSpeed() const override { return 4; }
  float BakedMoveSpeedToBaseSpeedRatio() const override { return 1; }
  bool IsImmovable() const override { return false; }
  bool IsFallable() const override { return true; }
  ::RotationMode RotationMode() const override { return ::RotationMode::ScaleX; }
  Engine::Promise<float> Gravity() const override { return Engine::Promise<float>::Resolved(9.8f); }
};

struct Map {
  Map() {
    DefineGame();
    Engine::SceneObject& ground = Engine::NewObject("ground");
    // Boxes 20 wide with their middles 20 apart join into one floor from x = -10 to 390, with its
    // top at y = 0.
    for (int i = 0; i < 20; ++i) Put({i * 20, -1}, {20, 2}, &ground);
    // Platforms over the floor, from x = 5 to 15, 55 to 65 and so on. Their undersides are at y =
    // 7.5, above the characters who start in the air at 6.
    for (int i = 0; i < 8; ++i) Put({i * 50 + 10, 8}, {10, 1}, nullptr);
    config.bottom = ground;
    // The inner faces of the two walls, at x = -10 and 390, meet the ends of the floor.
    config.left = Put({-11, 10}, {2, 24}, nullptr);
    config.right = Put({391, 10}, {2, 24}, nullptr);
  }

  static Engine::SceneObject& Put(const glm::vec2& middle, const glm::vec2& size,
                                  Engine::SceneObject* parent) {
    Engine::SceneObject& box = Engine::NewObject("box", parent);
    box.SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::HardBlock));
    box.transform.SetPosition({middle, 0});
    box.Add<Engine::BoxCollider>().size = {size, 10};
    return box;
  }

  MapColliderBoundariesConfig& config = Engine::NewObject("map").Add<MapColliderBoundariesConfig>();
};

// Movement is built on the model, so the model comes first. Both are prepared before the model's
// creation is completed, and the request comes last, when the entity has all its components.
void AddRunner(PromiseWorld& world, SimplePool& models, Map& map, const glm::vec3& position) {
  Entity* const entity = world.EntityWorld().CreateEntity();
  const auto model = std::make_shared<GameObjectComponent>(CharacterId(2, 1), *entity, position, models);
  const auto movement = std::make_shared<MovementComponent>(model, std::make_shared<Runner>(), map.config);
  model->Prepare();
  movement->Prepare();
  model->OnCreationComplete();
  entity->AddComponent<EntityGameObjectComponent>(model);
  entity->AddComponent(movement);
  entity->AddComponent(std::make_shared<TimeScaleComponent>(1.0f));
  if (position.y > 0) {
    movement->AddMovementRequest(std::make_shared<FallRequest>(0.0f, 1e-3f));
  } else {
    movement->AddMovementRequest(std::make_shared<DashRequest>(1e6f, 1e6f, 0.0f, true));
  }
}

// Who dashes only looks where it goes; who falls also looks at what is below.
void MovementStep(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / "game-bench";
  Engine::Application app({folder, folder});
  Map map;
  SimplePool models;
  models.AddDefinition({"2_1", Engine::Template::Read(R"({
    "components": { "ColliderConfigData": {} }, "children": [{ "name": "Renderer" }]
  })")});
  const auto world = PromiseWorld::Create();
  for (int i = 0; i < state.range(0); ++i) {
    // Places repeat after 380, so of 400 characters the last 20 share x = 0 to 19 with the first
    // 20. The second argument is 0 or 1 and gives a height of 0, for dashing, or 6, for falling.
    AddRunner(*world, models, map, {static_cast<float>(i % 380), state.range(1) * 6, 0});
  }
  world->EntityWorld().SystemManager().SetSystem(std::make_shared<MovementSystem_>(), GameLoopType::Update,
                                                 8);
  // A step far shorter than a frame: one second of game time takes 10,000 updates, so the
  // characters stay longer in the state that is to be measured.
  MeasureFrames(state, [&] { world->EntityWorld().Update(1e-4f); });
}
BENCHMARK(MovementStep)
    ->ArgNames({"characters", "in the air"})
    ->Args({50, 0})
    ->Args({400, 1})
    ->Args({400, 0})
    ->Unit(benchmark::kMicrosecond);

}  // namespace
