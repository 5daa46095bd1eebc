#pragma once

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

// Somebody has died: all that he did ends, and his last skill shows how he falls.
class OnEntityDeathCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(args); }
  void Execute() override;

 private:
  EntityDeathEventArgs args{};
};
