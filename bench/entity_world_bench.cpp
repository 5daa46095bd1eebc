#include <benchmark/benchmark.h>

#include <memory>
#include <vector>

#include "allocations.h"
#include "engine/core/per_application.h"
#include "engine/core/wall_clock.h"
#include "entity_world/entity_processing_system.h"
#include "entity_world/entity_world.h"

// One update of a crowded world against a plain loop of virtual calls over the same objects. The update may
// cost three times as much, and allocates nothing while no entity changes.

namespace {

constexpr int entityCount = 10'000;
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
  CrowdedWorld() {
    Fill<0>();
    Fill<1>();
    Fill<2>();
    Fill<3>();
    Fill<4>();
    world.Update(deltaTime);
  }

  template <int number>
  void Fill() {
    world.SystemManager().SetSystem(std::make_shared<MoverSystem<number>>(), GameLoopType::Update, number);
    for (int id = 0; id < entityCount; ++id) {
      Entity* const entity = number == 0 ? world.CreateEntity(id) : world.GetEntity(id);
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

template <class Pass>
void Measure(benchmark::State& state, const Pass& pass) {
  const std::uint64_t before = AllocationCount();
  for (auto _ : state) pass();
  state.counters["allocations/update"] =
      benchmark::Counter(static_cast<double>(AllocationCount() - before), benchmark::Counter::kAvgIterations);
}

void PlainLoop(benchmark::State& state) {
  const CrowdedWorld crowd;
  Measure(state, [&] {
    for (Mover* const mover : crowd.movers) mover->Step(deltaTime);
    benchmark::ClobberMemory();
  });
}
BENCHMARK(PlainLoop)->Unit(benchmark::kMicrosecond);

void WorldUpdate(benchmark::State& state) {
  CrowdedWorld crowd;
  Measure(state, [&] { crowd.world.Update(deltaTime); });
}
BENCHMARK(WorldUpdate)->Unit(benchmark::kMicrosecond);

}  // namespace
