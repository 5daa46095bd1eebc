/*
 * Builds the arena in which fights are tested: a scene context, a camera, four solid edges and a
 * component that drives the world. The frames that a test runs reach WorldDriver, which passes the
 * engine's time on to the entity world. The constructor's order matters, since the arena's context
 * looks up the GlobalData bound just before it.
 */
#include "support/fight_test.h"

#include "app_shell/start_game.h"
#include "engine/camera/camera.h"
#include "engine/context/context.h"
#include "engine/core/clock.h"
#include "engine/math/rotation.h"
#include "entity_world/movement/movement_system.h"
#include "interface/scenes/global_data.h"

namespace {

// What the run's driver does for its world in every frame.
class WorldDriver final : public Engine::Component {
 public:
  explicit WorldDriver(std::shared_ptr<PromiseWorld> drivenWorld) : world(std::move(drivenWorld)) {}

  // The time comes from the engine's clock, so the seconds given to RunFrames are also what the
  // fight advances by.
  void Update() override { world->EntityWorld().Update(Engine::Clock::Current().DeltaTime()); }
  void LateUpdate() override { world->EntityWorld().LateUpdate(); }

 private:
  std::shared_ptr<PromiseWorld> world;
};

// The scene under which the interface over the fight lies.
class ArenaContext final : public Engine::Context {
  // Entered here and taken out again in OnRemove, so that GlobalData doesn't keep a context whose
  // scene is gone.
  void MapBindings() override { injectionBinder.Get<GlobalData>()->AddLastestContext(*this); }
  void OnRemove() override { injectionBinder.Get<GlobalData>()->RemoveLastestContext(*this); }
};

class Arena final : public Engine::ContextView {
  void OnCreated() override { Begin(std::make_shared<ArenaContext>()); }
};

void PutCamera() {
  Engine::SceneObject& object = Engine::NewObject("Camera");
  object.tag = "MainCamera";
  object.transform.SetPosition({0, 5, -20});
  auto& camera = object.Add<Engine::Camera>();
  // Around a middle at height 5, 12 units reach from -1 to 11, which leaves a strip of ground in
  // view.
  camera.height = 12;
  camera.layers = {"Default", "CreatureEntity", "ProjectileEntity"};
}

}  // namespace

FightTest::FightTest(const std::filesystem::path& assetsFolder, Systems systems)
    : ApplicationTest(assetsFolder) {
  DefineGame();
  Engine::InjectionBinder::CrossContext().Bind(std::make_shared<GlobalData>());
  Engine::NewObject("Arena").Add<Arena>();
  PutCamera();
  map = Engine::NewObject("Map").Add<MapColliderBoundariesConfig>();
  // Each edge is 2 thick and its middle lies 1 beyond the limit: the left one spans -22 to -20, so
  // its inner face is at -20. The lengths of 24 and 44 make the edges overlap at the corners,
  // which leaves no gap to slip through.
  map->left = PutEdge("left", {-21, 10}, {2, 24});
  map->right = PutEdge("right", {21, 10}, {2, 24});
  map->top = PutEdge("top", {0, 21}, {44, 2});
  map->bottom = PutEdge("bottom", {0, -1}, {44, 2});

  // A derived fixture that adds all systems itself passes None, or movement would be set up twice.
  if (systems == Systems::Movement) {
    world->EntityWorld().SystemManager().SetSystem(std::make_shared<MovementSystem_>(), GameLoopType::Update,
                                                   8);
  }
  Engine::NewObject("Fight").Add<WorldDriver>(world);
}

Engine::SceneObject& FightTest::PutEdge(const char* name, const glm::vec2& middle, const glm::vec2& size) {
  Engine::SceneObject& edge = PutBlock(EntityLayerName::HardBlock, middle, size);
  edge.name = name;
  return edge;
}

Engine::SceneObject& FightTest::PutBlock(EntityLayerName layer, const glm::vec2& middle,
                                         const glm::vec2& size, float degrees) {
  Engine::SceneObject& block = Engine::NewObject("Block");
  block.SetLayer(EntityLayerNameMethods::ToLayerIndex(layer));
  block.transform.SetPosition({middle, 0});
  // It turns around its middle, not around a corner: at 90 degrees a block of 4 x 2 stands 2 wide
  // and 4 high on the same spot.
  block.transform.SetRotation(Engine::RotationFromDegrees({0, 0, degrees}));
  // The depth of 10 reaches from -5 to 5, so whatever moves at depth 0 meets the block.
  block.Add<Engine::BoxCollider>().size = {size, 10};
  return block;
}
