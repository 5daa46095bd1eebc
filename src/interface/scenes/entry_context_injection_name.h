#pragma once

// Names of what the entry context binds for all contexts.
enum class EntryContextInjectionName { MainCharacterDataEnterDungeon, GameLoop, CurrentUserData };
