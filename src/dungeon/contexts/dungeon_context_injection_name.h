#pragma once

// Names of what the dungeon context binds for itself.
enum class DungeonContextInjectionName {
  CharacterIdOfCharacterToControl,
};
