#pragma once

#include "game_data/profile/save_and_load_controller.h"

// In a tooltip, as soon as there is a scene that stays.
void TellPlayer(SaveTrouble trouble);
