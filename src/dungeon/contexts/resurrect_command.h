#pragma once

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

class DungeonRun;

// Brings the hero back into the run that he has lost, if he has a charge left for it.
class ResurrectCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void Resurrect(Entity& hero) const;

  std::function<void()> callback;
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<DisableInputAndAISignal> disableInputAndAiSignal;
};
