/*
 * Gives configs without look-ups of their own an empty hook.
 */
#include "game_data/config/config.h"

void Config::OnMapValue(const std::string&) {}
