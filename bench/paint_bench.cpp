#include <benchmark/benchmark.h>

#include <filesystem>

#include "allocations.h"
#include "app_shell/start_game.h"
#include "engine/animation/clip_player.h"
#include "engine/application.h"
#include "engine/rendering/paint_screen.h"
#include "engine/scene/template.h"

extern const char* const ASSETS_FOLDER;

// A picture of the shipped road with so many monsters on it, on screens with so many rows. With 50 of them it
// is to take less than 4 ms at 720 rows and, on four cores, less than 6 ms at 2160. Neither the picture nor
// the frame before it allocates.

namespace {

void MonstersOnTheRoad(benchmark::State& state) {
  Engine::Application app({ASSETS_FOLDER, std::filesystem::temp_directory_path() / "game-bench"});
  Engine::Screen::Current().height = static_cast<float>(state.range(1));
  Engine::Screen::Current().width = Engine::Screen::Current().height * 16 / 9;
  DefineGame();
  const auto put = [](const std::string& path) -> Engine::SceneObject& {
    return Engine::Instantiate(Engine::Resources::Current().Require<Engine::Template>(path)->Root());
  };
  put("Maps/Map4/Camera/Main").transform.SetPosition({10, 4.4f, -20});
  put("Maps/Map4/Terrain/Road");
  constexpr int KINDS[] = {5003, 5004, 5005, 5006, 5007};
  for (int i = 0; i < state.range(0); ++i) {
    const int kind = KINDS[static_cast<std::size_t>(i) % std::size(KINDS)];
    Engine::SceneObject& monster = put(fmt::format("Characters/Group_{0}/1/{0}_1", kind));
    monster.transform.SetPosition(
        {1 + 18 * static_cast<float>(i) / static_cast<float>(state.range(0)), 0, 0});
    monster.FindDescendant("Renderer")->Require<Engine::ClipPlayer>().Play("Idle");
  }

  Engine::Canvas canvas;
  for (int i = 0; i < 3; ++i) {
    app.RunFrame(1.0 / 60);
    Engine::PaintScreen(canvas);
  }
  std::uint64_t allocations = 0;
  for (auto _ : state) {
    state.PauseTiming();
    const std::uint64_t before = AllocationCount();
    app.RunFrame(1.0 / 60);
    state.ResumeTiming();
    Engine::PaintScreen(canvas);
    allocations += AllocationCount() - before;
  }
  state.counters["allocations/frame"] =
      static_cast<double>(allocations) / static_cast<double>(state.iterations());
}
BENCHMARK(MonstersOnTheRoad)
    ->ArgsProduct({{0, 50}, {720, 1080, 2160}})
    ->ArgNames({"monsters", "rows"})
    ->MeasureProcessCPUTime()
    ->UseRealTime()
    ->Unit(benchmark::kMicrosecond);

}  // namespace
