#pragma once

#include "engine/context/command.h"
#include "game_data/progress/progression_signals.h"

class ConfigManager;

// A hero's level is a float whose fraction is the way to the next level. Experience is spent on it in whole
// points, and what is left at the highest level is lost.
class AddCharacterExpCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void AddExp() const;

  int exp = 0;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;
  std::shared_ptr<CharacterLevelUpSignal> characterLevelUpSignal;
};
