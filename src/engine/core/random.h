#pragma once

#include <cstdint>

#include "engine/core/application_part.h"

namespace Engine {

// The game's one source of chance. Equal seeds give equal draws on every machine, and neighbouring seeds
// have nothing in common. Starts with a seed that differs from run to run.
class Random : public ApplicationPart<Random> {
 public:
  Random();

  void Seed(int seed);

  // Min may be above max; then the draw goes down from it.
  float Range(float min, float max);  // both included
  int Range(int min, int max);        // without max, unless both are equal

  // From 0 to 1, both included.
  float Value() { return Range(0.0f, 1.0f); }

 private:
  std::uint64_t Next();

  std::uint64_t state;
};

}  // namespace Engine
