#pragma once

#include "engine/core/random.h"

// Draws from the game's one source of chance.
namespace Utils {

// Both ends included.
inline float RandomRange(float min, float max) { return Engine::Random::Current().Range(min, max); }
// Without max.
inline int RandomRange(int min, int max) { return Engine::Random::Current().Range(min, max); }

}  // namespace Utils
