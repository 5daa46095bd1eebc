#pragma once

#include "foundation/identifiers/character_id.h"

class Entity;

// What comes out of monsters that burst. It is a character, and heals the hero.
inline const CharacterId SPILLED_BLOOD(101, 1);

// Whether a death can leave something behind: neither the hero's side does, nor what lies about in a dungeon.
bool IsCountedDeath(const Entity& dead);
