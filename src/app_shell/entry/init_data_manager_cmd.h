#pragma once

#include "engine/context/command.h"
#include "foundation/time/game_loop.h"

// Brings up the services that keep the player's data and change the scenes.
class InitDataManagerCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void InitAskForFeedbackTriggerLogic() const;
  static void InitPopupNotifyManager();
  void InitSaveAndLoadController() const;

  std::shared_ptr<GameLoop> gameLoop;
};
