/*
 * Draws from a generator that each running application makes anew with its default seed, so the
 * sequence starts the same each time.
 */
#include "engine/effects/chance.h"

#include <random>

#include "engine/core/per_application.h"

namespace Engine {
namespace {

const PerApplication<std::minstd_rand> source;

}  // namespace

float Chance(float min, float max) {
  constexpr auto first = std::minstd_rand::min();
  constexpr auto range = static_cast<float>(std::minstd_rand::max() - first);
  // Taking off the generator's smallest value lets the fraction start at 0.
  return min + (max - min) * static_cast<float>((*source)() - first) / range;
}

}  // namespace Engine
