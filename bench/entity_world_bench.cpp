#include <benchmark/benchmark.h>

#include <memory>
#include <utility>
#include <vector>

#include "engine/core/per_application.h"
#include "engine/core/wall_clock.h"
#include "entity_world/entity_world.h"
#include "entity_world/systems/entity_processing_system.h"
#include "measure.h"

// One update of a fight's world against a plain loop of virtual calls over the same objects. The update may
// cost twice as much, and allocates nothing while no entity changes.

namespace {

constexpr int systemCount = 12;
constexpr float deltaTime = 1.0f / 60;

class Mover : public IComponent {
 public:
  virtual void Step(float seconds) = 0;
};

template <int number>
class MoverOf : public Mover {
 public:
  void Step(float seconds) override { position += speed * seconds; }

 private:
  float position = 0;
  float speed = number;
};

template <int number>
class MoverSystem : public EntityProcessingSystemWithTime {
 public:
  MoverSystem() : EntityProcessingSystemWithTime(Aspect::All<MoverOf<number>>(), true) {}

 private:
  void Process(Entity* entity, float seconds) override { entity->Require<MoverOf<number>>().Step(seconds); }
};

struct CrowdedWorld {
  explicit CrowdedWorld(std::int64_t entityCount) {
    for (std::int64_t id = 0; id < entityCount; ++id) world.CreateEntity(id);
    FillAll(std::make_integer_sequence<int, systemCount>());
    world.Update(deltaTime);
  }

  template <int... numbers>
  void FillAll(std::integer_sequence<int, numbers...>) {
    (Fill<numbers>(), ...);
  }

  template <int number>
  void Fill() {
    world.SystemManager().SetSystem(std::make_shared<MoverSystem<number>>(), GameLoopType::Update, number);
    for (Entity* const entity : world.EntityManager().ActiveEntities()) {
      const auto mover = std::make_shared<MoverOf<number>>();
      entity->AddComponent(mover);
      movers.push_back(mover.get());
    }
  }

  Engine::WallClock clock;
  Engine::ApplicationStatics statics;
  EntityWorld world;
  std::vector<Mover*> movers;  // in the order in which the systems step them
};

void PlainLoop(benchmark::State& state) {
  const CrowdedWorld crowd(state.range(0));
  MeasureFrames(state, [&] {
    for (Mover* const mover : crowd.movers) mover->Step(deltaTime);
    benchmark::ClobberMemory();
  });
}
BENCHMARK(PlainLoop)->Arg(400)->Arg(10'000)->Unit(benchmark::kMicrosecond);

void WorldUpdate(benchmark::State& state) {
  CrowdedWorld crowd(state.range(0));
  MeasureFrames(state, [&] { crowd.world.Update(deltaTime); });
}
BENCHMARK(WorldUpdate)->Arg(400)->Arg(10'000)->Unit(benchmark::kMicrosecond);

// Without a unique id, as every pickup is made.
void CreateAndRemove(benchmark::State& state) {
  CrowdedWorld crowd(100);
  MeasureFrames(state, [&] {
    crowd.world.CreateEntity()->Delete();
    crowd.world.Update(deltaTime);
  });
}
BENCHMARK(CreateAndRemove)->Unit(benchmark::kMicrosecond);

// What an AI or a skill asks every frame.
void Query(benchmark::State& state) {
  CrowdedWorld crowd(100);
  MeasureFrames(state, [&] {
    int found = 0;
    crowd.world.EntityManager().VisitEntities(Aspect::All<MoverOf<0>, MoverOf<1>>(),
                                              [&found](Entity*) { ++found; });
    benchmark::DoNotOptimize(found);
  });
}
BENCHMARK(Query)->Unit(benchmark::kMicrosecond);

}  // namespace
