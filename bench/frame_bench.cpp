#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/animation/clip_player.h"
#include "engine/application.h"
#include "engine/scene/template.h"
#include "engine/storage/files.h"
#include "engine/tasks/task_runner.h"
#include "engine/tasks/timers.h"
#include "measure.h"

// What a frame costs with many waiting tasks, updating objects, restarted timers or playing figures. The time
// should grow with their number, and a frame in which no task or object begins or ends should allocate
// nothing.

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
  MeasureFrames(state, [&] { app.RunFrame(1.0 / 60); });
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

// Figures of four limbs with five joints each, which play one clip or fade between two.
void PlayingFigures(benchmark::State& state) {
  const Application::Folders folders = Nowhere();
  std::string limbs, turns;
  for (int limb = 0; limb < 4; ++limb) {
    std::string below;
    for (int joint = 0; joint < 5; ++joint) {
      const std::string name = fmt::format("joint {}{}", limb, joint);
      below = fmt::format(R"({{ "name": "{}", "children": [{}] }})", name, below);
      turns += fmt::format(R"("{}": {{ "turn": {{ "0": 15, "12": -15 }} }},)", name);
    }
    limbs += below + ",";
  }
  limbs.pop_back();
  turns.pop_back();
  ReplaceFile(folders.assets / "Swing.clip",
              fmt::format(R"({{ "length": 24, "loops": true, "joints": {{ {} }} }})", turns));
  ReplaceFile(folders.assets / "Figure.template", fmt::format(R"({{
    "name": "figure",
    "components": {{ "Engine.ClipPlayer": {{ "clips": {{ "Idle": "Swing", "Run": "Swing" }} }} }},
    "children": [{}]
  }})",
                                                              limbs));

  Application app(folders);
  const auto figure = Resources::Current().Require<Template>("Figure");
  for (int i = 0; i < state.range(0); ++i) {
    ClipPlayer& player = Instantiate(figure->Root()).Require<ClipPlayer>();
    player.Play("Idle");
    if (state.range(1) != 0) player.CrossFade("Run", 1e6f);
  }
  RunFrames(state, app);
}
BENCHMARK(PlayingFigures)
    ->ArgNames({"", "fading"})
    ->Args({100, 0})
    ->Args({100, 1})
    ->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Engine
