#include <benchmark/benchmark.h>

#include <filesystem>

#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "app_shell/loading/scene_loader.h"
#include "app_shell/start_game.h"
#include "dungeon/run/dungeon_run.h"
#include "dungeon/run/entity_spawner.h"
#include "dungeon/run/logic_interface.h"
#include "engine/application.h"
#include "entity_world/entities/entity_group.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/user_data_utils.h"
#include "measure.h"
#include "modifiers/damage/health_component.h"
#include "support/running_game.h"
#include "support/scripted_player.h"

extern const char* const ASSETS_FOLDER;

namespace {

// The first dungeon of the whole game, without a screen.
class DungeonInFull {
 public:
  DungeonInFull() {
    StartGame();
    auto& shared = Engine::InjectionBinder::CrossContext();
    while (shared.Find<ConfigManager>() == nullptr || shared.Find<SceneLoader>() == nullptr) Frame();
    const auto hero = UserDataUtils::CreateCharacter(1, 1, *Shared<ConfigManager>());
    shared.Bind(hero);  // the player's
    EnterDungeonLogic::Enter({4, 1, Difficulty::Normal}, hero, EnterDungeonFrom::WorldMap);
    while (Shared<SceneLoader>()->IsLoading()) Frame();
  }

  void Crowd(std::int64_t monsterCount) {
    for (std::int64_t i = 0; i < monsterCount; ++i) {
      const float x = 5 + 25 * static_cast<float>(i) / static_cast<float>(monsterCount);
      Logic().EntitySpawner().SpawnEntity(CharacterId(5004, 1), 1, x, 0, SpawnSource::Dungeon_System,
                                          Direction::Left, {1}, EntityGroup::GROUP_B);
    }
    for (int i = 0; i < 180; ++i) FrameInCrowd();
  }

  void Frame() { app.RunFrame(1.0 / 60); }
  static bool IsDecided() {
    return Bound<DungeonRun>()->Rules().Result() != DungeonLogic::DungeonResult::Undefined;
  }
  void FrameInCrowd() {
    Frame();
    // He has to stand it for as long as it is measured.
    if (const Entity* const hero = Logic().EntityToControl()) hero->Require<HealthComponent>().SetHealth(900);
  }

 private:
  static LogicInterface& Logic() { return **::Logic::instance; }
  static Engine::Application::Folders Folders() {
    return {ASSETS_FOLDER, std::filesystem::temp_directory_path() / "game-bench"};
  }

  Engine::Application app{Folders()};
};

// Everything included, with the hero among so many monsters who are after him. It is to take less than 2 % of
// the frame's time for 50 of them. What allocates is what they start: blows, projectiles and effects.
void FrameOfARun(benchmark::State& state) {
  DungeonInFull run;
  run.Crowd(state.range(0));
  MeasureFrames(state, [&] { run.FrameInCrowd(); });
}
BENCHMARK(FrameOfARun)->Arg(0)->Arg(50)->Arg(400)->Unit(benchmark::kMicrosecond)->Iterations(600);

// From the gate on until the run is decided. It is to go a hundred times as fast as on the screen.
void PlayARun(benchmark::State& state) {
  double frames = 0;
  for (auto _ : state) {
    state.PauseTiming();
    DungeonInFull run;
    ScriptedPlayer player;
    player.Play();
    state.ResumeTiming();
    constexpr double LONGEST = 60 * 600;
    for (; !run.IsDecided() && frames < LONGEST; ++frames) run.Frame();
  }
  state.counters["times real time"] = benchmark::Counter(frames / 60, benchmark::Counter::kIsRate);
}
BENCHMARK(PlayARun)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
