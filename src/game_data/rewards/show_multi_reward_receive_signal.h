#pragma once

#include <functional>
#include <vector>

#include "engine/context/signal.h"
#include "game_data/config/item_info.h"

// Asks for a popup for each reward, one after another. The call comes when the last one is closed, or at once
// when there is none.
class ShowMultiRewardReceiveSignal : public Engine::Signal<std::vector<ItemInfo>, std::function<void()>> {};
