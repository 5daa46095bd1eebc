#pragma once

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

// What a lost run has brought is lost too: there is only something to see.
class OnLoseCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(playDungeonLoseEffectSignal); }
  void Execute() override { playDungeonLoseEffectSignal->Dispatch(); }

 private:
  std::shared_ptr<PlayDungeonLoseEffectSignal> playDungeonLoseEffectSignal;
};
