#include <benchmark/benchmark.h>

#include <ctime>
#include <filesystem>

#include "app_shell/start_game.h"
#include "engine/application.h"
#include "engine/ui/controls/scroll_view.h"
#include "game_data/config/config_manager.h"
#include "game_data/equipment/collect_data_rules.h"
#include "support/running_game.h"
#include "support/touch.h"

extern const char* const ASSETS_FOLDER;

// The equipment screen with so many items to choose from. With 1,000 of them it opens and scrolls without a
// frame over 4 ms, and they are sorted in less than 10 ms.

namespace {

class HeroWithItems {
 public:
  explicit HeroWithItems(std::int64_t itemCount) {
    std::filesystem::remove_all(Folders().data);
    StartGame();
    TapOn("tapToPlay");
    TapOn("btn_newGame");
    WaitFor("btn_equipment");
    while (IsShown("LoadingScreen")) Frame();
    TapOn("btn_confirm");  // of his name
    for (int i = 0; i < itemCount; ++i) {
      const auto roll = static_cast<float>(i * 37 % 1'000) / 1'000;
      Hero()->InventoryData().AddEquipment(
          {EquipmentType::Weapon, Rarity::Rare, Grade::Two, {StatType::Atk, roll}, {}, 1 + i % 4});
    }
  }

  void TapOn(std::string_view name) {
    WaitFor(name);
    Tap(Shown(name).Require<Engine::Widget>());
    Frame();
  }
  void Frame() { app.RunFrame(1.0 / 60); }

 private:
  static Engine::Application::Folders Folders() {
    return {ASSETS_FOLDER, std::filesystem::temp_directory_path() / "game-bench-hero"};
  }
  void WaitFor(std::string_view name) {
    while (!IsShown(name)) Frame();
    Frame();
    Frame();
  }

  Engine::Application app{Folders()};
};

// Of the processor, so that what else the machine does in a frame doesn't count.
double MillisecondsOf(const std::function<void()>& work) {
  const std::clock_t start = std::clock();
  work();
  return static_cast<double>(std::clock() - start) * 1'000 / CLOCKS_PER_SEC;
}

// The longest frame of the first time, when everything on it has to be made.
void OpenEquipmentScreen(benchmark::State& state) {
  for (auto _ : state) {
    HeroWithItems game(state.range(0));
    Tap(Shown("btn_equipment").Require<Engine::Widget>());
    double longest = 0;
    for (int i = 0; i < 5; ++i) longest = std::max(longest, MillisecondsOf([&] { game.Frame(); }));
    state.SetIterationTime(longest / 1'000);
  }
}
BENCHMARK(OpenEquipmentScreen)
    ->Arg(10)
    ->Arg(1'000)
    ->UseManualTime()
    ->Iterations(5)
    ->Unit(benchmark::kMillisecond);

void ScrollThroughItems(benchmark::State& state) {
  HeroWithItems game(state.range(0));
  game.TapOn("btn_equipment");
  Engine::ScrollView& list = Shown("scrollView").Require<Engine::ScrollView>();
  double longest = 0;
  float way = 0;
  for (auto _ : state) {
    longest = std::max(longest, MillisecondsOf([&] {
                         list.TurnWheel(way < 20'000 ? -2 : 2);
                         game.Frame();
                       }));
    way = way < 40'000 ? way + 120 : 0;
  }
  state.counters["longest frame, ms"] = longest;
}
BENCHMARK(ScrollThroughItems)->Arg(10)->Arg(1'000)->Iterations(600)->Unit(benchmark::kMillisecond);

void SortItems(benchmark::State& state) {
  const HeroWithItems game(state.range(0));
  const EquipmentCollectDataComparer order(*Shared<ConfigManager>());
  const GetEquipmentByCategoryRule rule(EquipmentCategory::Weapon, *Hero());
  for (auto _ : state) {
    benchmark::DoNotOptimize(Hero()->InventoryData().GetListEquipment(order, rule));
  }
}
BENCHMARK(SortItems)->Arg(1'000)->Unit(benchmark::kMillisecond);

}  // namespace
