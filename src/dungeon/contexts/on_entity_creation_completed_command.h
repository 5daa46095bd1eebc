#pragma once

#include "dungeon/contexts/dungeon_signals.h"
#include "engine/context/command.h"

class DungeonRun;

// Somebody has joined the fight: the hero comes under control, a boss is announced, and passive skills begin.
class OnEntityCreationCompletedCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void TakeControl() const;
  void CheckAnhPlayBossAppearEffect() const;
  void CastPassiveSkills() const;

  Entity* entity = nullptr;
  EntityType entityType = EntityType::Undefined;
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<PlayBossAppearEffectSignal> playBossAppearEffectSignal;
};
