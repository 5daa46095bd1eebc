#pragma once

#include <ostream>
#include <vector>

#include "foundation/identifiers/character_id.h"
#include "game_data/config/characters/basic_stats.h"

// A kind of monster, at the first level at which it has one of its minds.
struct ShippedMonster {
  CharacterId id;
  int level;
};
std::ostream& operator<<(std::ostream& out, const ShippedMonster& monster);

// All those of a role that the game's rules have, for tests that hold for each of them. None when the rules
// can't be read.
std::vector<ShippedMonster> ShippedMonsters(const std::vector<EntityRole>& roles);
