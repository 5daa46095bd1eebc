#include "engine/core/random.h"

#include <cmath>
#include <random>

namespace Engine {

Random::Random() : state(std::random_device()()) {}

void Random::Seed(int seed) { state = static_cast<std::uint64_t>(seed); }

float Random::Range(float min, float max) {
  constexpr std::uint64_t STEPS = (1 << 24) - 1;
  const double fraction = static_cast<double>(Next() >> 40) / STEPS;
  return static_cast<float>(std::lerp(static_cast<double>(min), static_cast<double>(max), fraction));
}

int Random::Range(int min, int max) {
  const double fraction = static_cast<double>(Next() >> 11) * 0x1p-53;
  const auto distance = static_cast<std::int64_t>((static_cast<double>(max) - min) * fraction);
  return static_cast<int>(min + distance);
}

// SplitMix64: steps evenly through all states and scrambles each, so that it needs no warming up after a
// seed.
std::uint64_t Random::Next() {
  state += 0x9E3779B97F4A7C15;
  std::uint64_t value = state;
  value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
  value = (value ^ value >> 27) * 0x94D049BB133111EB;
  return value ^ value >> 31;
}

}  // namespace Engine
