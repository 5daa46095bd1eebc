#pragma once

#include "engine/context/signal.h"

// Which of the main screens is showing.
enum class UIContext { Main, WorldMap, DungeonWin, DungeonLose, Inventory };

// Puts the hero behind the main menu or the equipment screen.
class ShowMainBackgroundViewSignal : public Engine::Signal<UIContext> {};
