#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/application.h"
#include "game_data/profile/save_and_load_controller.h"
#include "game_data/progress/world_map_data.h"

// What a save costs the frame in which a player of many items earns or pays something. The goal is 2 ms of
// computing for 500 items; the rest of the time is the device's own, which writes the file through.

namespace {

std::shared_ptr<UserData> ProfileWith(int items) {
  const auto hero = std::make_shared<MainCharacterData>(1, 1, 0, std::make_shared<WorldMapData>());
  for (int i = 0; i < items; ++i) {
    const float roll = static_cast<float>(i) / static_cast<float>(items);
    hero->InventoryData().AddEquipment({EquipmentType::Ring,
                                        Rarity::Legendary,
                                        Grade::One,
                                        {StatType::Atk, roll},
                                        {{StatType::Def, roll / 3}, {StatType::Hp, roll / 7}},
                                        1});
  }
  auto profile = std::make_shared<UserData>();
  profile->AddNewChar(hero);
  return profile;
}

void Saving(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / "game-bench-saves";
  Engine::Application app({folder, folder});
  const auto profile = ProfileWith(static_cast<int>(state.range(0)));
  SaveAndLoadController controller;
  controller.SetTarget(profile);
  for (auto _ : state) {
    profile->GetCurrentCharacter()->AddSoul(1, AddReason::Developer);
    controller.Save();
  }
  std::filesystem::remove_all(folder);
}
BENCHMARK(Saving)->Arg(500)->Unit(benchmark::kMillisecond);

}  // namespace
