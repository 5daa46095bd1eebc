/*
 * Times the ground queries of a row of fighters, who stand on a long floor between two walls. In
 * each frame every fighter moves a little and then asks for a sphere cast, a ray cast and an
 * overlap, all limited to the ground's layer so that the other fighters are no answer.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/application.h"
#include "engine/collision/collision_world.h"
#include "engine/math/rotation.h"
#include "measure.h"

// What the walking fighters of a frame ask about the ground. The time should grow with their number, not with
// its square, and nothing be allocated.

namespace Engine {
namespace {

constexpr int FIGHTERS = 1, GROUND = 2;

Collider& PutBox(const glm::vec3& position, const glm::vec3& size, int layer) {
  SceneObject& object = NewObject("box");
  object.SetLayer(layer);
  object.transform.SetLocalPosition(position);
  BoxCollider& box = object.Add<BoxCollider>();
  box.size = size;
  return box;
}

void GroundQueries(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / "game-bench";
  Application app({folder, folder});
  // The floor's top is at -1 + 2 / 2 = 0, just where the fighters' boxes end, which are 2 high
  // around y = 1.
  PutBox({0, -1, 0}, {1000, 2, 10}, GROUND);
  PutBox({-500, 0, 0}, {2, 100, 10}, GROUND);
  PutBox({500, 0, 0}, {2, 100, 10}, GROUND);
  std::vector<Transform*> fighters;
  for (int i = 0; i < state.range(0); ++i) {
    fighters.push_back(&PutBox({i, 1, 0}, {1, 2, 1}, FIGHTERS).Object().transform);
  }

  const CollisionWorld& world = CollisionWorld::Current();
  std::vector<Collider*> touched;
  MeasureFrames(state, [&] {
    for (Transform* const fighter : fighters) {
      // Moving before asking puts the cost of following changed colliders into the measured time.
      fighter->SetLocalPosition(fighter->LocalPosition() + glm::vec3(0.001f, 0, 0));
      const glm::vec3 feet = fighter->Position();
      benchmark::DoNotOptimize(world.SphereCast(feet, 0.4f, -UP, 10, MaskOfLayer(GROUND)));
      benchmark::DoNotOptimize(world.Raycast(feet, -UP, 10, MaskOfLayer(GROUND)));
      world.OverlapSphere(feet, 0.5f, touched, MaskOfLayer(GROUND));
    }
  });
}
BENCHMARK(GroundQueries)->Arg(50)->Arg(400)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Engine
