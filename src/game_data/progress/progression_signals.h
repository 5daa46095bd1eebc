#pragma once

#include <memory>

#include "engine/context/signal.h"

class MainCharacterData;

// Gives a hero experience. Nothing is saved, unless it rises in level.
class AddCharacterExpSignal : public Engine::Signal<int, std::shared_ptr<MainCharacterData>> {};

struct LevelUpParameter {
  std::shared_ptr<::MainCharacterData> MainCharacterData;
  int LevelBefore = 0;
  int LevelAfter = 0;
};

// A hero has risen in level: rewards it, and remembers to tell the player. Only during a run.
class CharacterLevelUpSignal : public Engine::Signal<LevelUpParameter> {};
