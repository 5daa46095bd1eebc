#include <benchmark/benchmark.h>

#include <filesystem>

#include "allocations.h"
#include "app_shell/dungeon/enter_dungeon_logic.h"
#include "app_shell/loading/scene_loader.h"
#include "app_shell/start_game.h"
#include "dungeon/run/entity_spawner.h"
#include "dungeon/run/logic_interface.h"
#include "engine/application.h"
#include "engine/context/injection_binder.h"
#include "entity_world/entities/entity_group.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/user_data_utils.h"
#include "modifiers/damage/health_component.h"

extern const char* const ASSETS_FOLDER;

// A frame of a run, everything included, with the hero among so many monsters who are after him. It is to
// take less than 2 % of the frame's time for 50 of them.

namespace {

class DungeonInFull {
 public:
  explicit DungeonInFull(std::int64_t monsterCount) {
    StartGame();
    auto& shared = Engine::InjectionBinder::CrossContext();
    while (shared.Find<ConfigManager>() == nullptr || shared.Find<SceneLoader>() == nullptr) Frame();
    const auto hero = UserDataUtils::CreateCharacter(1, 1, *shared.Get<ConfigManager>());
    EnterDungeonLogic::Enter({4, 1, Difficulty::Normal}, hero, EnterDungeonFrom::WorldMap);
    while (*Logic::instance == nullptr || Logic().EntityToControl() == nullptr) Frame();

    for (std::int64_t i = 0; i < monsterCount; ++i) {
      const float x = 5 + 25 * static_cast<float>(i) / static_cast<float>(monsterCount);
      Logic().EntitySpawner().SpawnEntity(CharacterId(5004, 1), 1, x, 0, SpawnSource::Dungeon_System,
                                          Direction::Left, {1}, EntityGroup::GROUP_B);
    }
    for (int i = 0; i < 180; ++i) Frame();
  }

  void Frame() {
    app.RunFrame(1.0 / 60);
    if (*::Logic::instance == nullptr) return;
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

void FrameOfARun(benchmark::State& state) {
  DungeonInFull run(state.range(0));
  const std::uint64_t before = AllocationCount();
  for (auto _ : state) run.Frame();
  state.counters["allocations/frame"] =
      static_cast<double>(AllocationCount() - before) / static_cast<double>(state.iterations());
}
BENCHMARK(FrameOfARun)->Arg(0)->Arg(50)->Arg(400)->Unit(benchmark::kMicrosecond)->Iterations(600);

}  // namespace
