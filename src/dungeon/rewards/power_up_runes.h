#pragma once

#include <vector>

#include "foundation/identifiers/character_id.h"

class DamageSystem;
class Spawner;

// Some monsters leave a rune where they die, which is a character of its own.
namespace PowerUpRunes {

inline const std::vector<CharacterId> CHARACTER_ID_OF_RUNE{CharacterId(100, 1)};

// From now on, for as long as the damage system lives. So long the spawner must live too.
void SetUp(DamageSystem& damageSystem, Spawner& spawner);

}  // namespace PowerUpRunes
