#pragma once

#include "engine/context/command.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/save_and_load_controller.h"

// Continues the saved game, or begins a new one where there is none. From then on all scenes have the hero,
// and the game is saved whenever the application quits or goes to the background.
class InitMainCharacterDataCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<UserData> NewUserData() const;

  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
};
