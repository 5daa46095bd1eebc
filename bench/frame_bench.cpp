#include <benchmark/benchmark.h>

#include <filesystem>

#include "allocations.h"
#include "engine/application.h"
#include "engine/tasks/task_runner.h"
#include "engine/tasks/timers.h"

// What a frame costs with many waiting tasks, updating objects or restarted timers. The time should grow with
// their number, and a frame in which no task or object begins or ends should allocate nothing.

namespace Engine {
namespace {

class Walker final : public Component {
 public:
  void Update() override {
    Transform& transform = Object().transform;
    transform.SetLocalPosition(transform.LocalPosition() + glm::vec3(0.01f, 0, 0));
  }
};

Task WaitForEver() {
  for (;;) co_await Seconds(1e6);
}

void RunFrames(benchmark::State& state, Application& app) {
  constexpr double frame = 1.0 / 60;
  for (int i = 0; i < 3; ++i) app.RunFrame(frame);
  const std::uint64_t before = AllocationCount();
  for (auto _ : state) app.RunFrame(frame);
  state.counters["allocations/frame"] =
      static_cast<double>(AllocationCount() - before) / static_cast<double>(state.iterations());
  state.SetComplexityN(state.range(0));
}

Application::Folders Nowhere() {
  const auto folder = std::filesystem::temp_directory_path() / "game-bench";
  return {folder, folder};
}

void WaitingTasks(benchmark::State& state) {
  Application app(Nowhere());
  TaskRunner& runner = NewObject("runner").Add<TaskRunner>();
  for (int i = 0; i < state.range(0); ++i) runner.Start(WaitForEver());
  RunFrames(state, app);
}
BENCHMARK(WaitingTasks)->Arg(1'000)->Arg(10'000)->Arg(100'000)->Complexity()->Unit(benchmark::kMicrosecond);

void UpdatingObjects(benchmark::State& state) {
  Application app(Nowhere());
  for (int i = 0; i < state.range(0); ++i) NewObject("walker").Add<Walker>();
  RunFrames(state, app);
}
BENCHMARK(UpdatingObjects)->Arg(200)->Arg(2'000)->Arg(20'000)->Complexity()->Unit(benchmark::kMicrosecond);

// Every frame a new end for what has yet to end, as for the clip of somebody who runs.
class Restarter final : public Component {
 public:
  void Update() override {
    timer.Kill();
    timer = Timers::Current().Start(0.5, [self = Ref<Restarter>(*this), start = ++starts] {
      if (self) self->lastEnd = start;
    });
  }

 private:
  TimerHandle timer;
  int starts = 0;
  int lastEnd = 0;
};

void RestartedTimers(benchmark::State& state) {
  Application app(Nowhere());
  for (int i = 0; i < state.range(0); ++i) NewObject("restarter").Add<Restarter>();
  RunFrames(state, app);
}
BENCHMARK(RestartedTimers)->Arg(100)->Arg(1'000)->Arg(10'000)->Complexity()->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Engine
