#pragma once

#include "engine/context/command.h"
#include "engine/context/signal.h"
#include "game_data/config/dungeons/dungeon_id.h"

class DungeonDataManager;
class MainCharacterData;

// The run has been won or lost, and the player has seen how.
class OnAdventureWinSignal : public Engine::Signal<> {};
class OnAdventureLoseSignal : public Engine::Signal<> {};

// Both write it down for the world map and show the result.

class OnAdventureWinCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  DungeonId dungeonId;
  std::shared_ptr<DungeonDataManager> dungeonDataManager;
  std::shared_ptr<MainCharacterData> mainCharacterData;
};

class OnAdventureLoseCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  DungeonId dungeonId;
  std::shared_ptr<MainCharacterData> mainCharacterData;
};
