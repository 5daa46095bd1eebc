/*
 * Fills a table of 55 numbers from the seed, then draws by subtracting one entry from another and
 * storing the result back. All draws go through NextInt and move the same state, so a sequence
 * comes again only with the same seed and the same calls in the same order.
 */
#include "foundation/math/zevo_random.h"

#include <cmath>
#include <limits>

#include "engine/core/wall_clock.h"

// Knuth's subtractive generator.
namespace {

constexpr int BIG = std::numeric_limits<int>::max();

// a - b on the circle of the numbers below BIG. Wraps where a large seed makes the difference too large.
int Difference(int a, int b) {
  // Subtracted as unsigned, because overflow of a signed int is undefined.
  const int difference = static_cast<int>(static_cast<unsigned>(a) - static_cast<unsigned>(b));
  return difference < 0 ? difference + BIG : difference;
}

int MillisecondOfClock() {
  const auto now = std::chrono::floor<std::chrono::milliseconds>(Engine::WallClock::Current().Local());
  return static_cast<int>((now - std::chrono::floor<std::chrono::seconds>(now)).count());
}

}  // namespace

ZEVORandom::ZEVORandom() : ZEVORandom(MillisecondOfClock()) {}

ZEVORandom::ZEVORandom(int seed) : initialSeed(seed) {
  constexpr int START = 161803398;
  // The smallest int has no positive counterpart for abs, so it is raised by one first.
  int previous = START - std::abs(std::max(seed, -BIG));
  seedArray[55] = previous;
  int current = 1;
  for (int i = 1; i < 55; ++i) {
    // 21 and 55 share no factor, so the steps 21, 42, 8 and so on reach each place from 1 to 54
    // once.
    int& element = seedArray[21 * i % 55];
    element = current;
    current = Difference(previous, current);
    previous = element;
  }
  for (int round = 0; round < 4; ++round) {
    for (int i = 1; i < 56; ++i) seedArray[i] = Difference(seedArray[i], seedArray[1 + (i + 30) % 55]);
  }
}

int ZEVORandom::NextInt() {
  // Both places run from 1 to 55 and start over; the first draw uses 1 and 22.
  next = next % 55 + 1;
  nextPartner = nextPartner % 55 + 1;
  return seedArray[next] = Difference(seedArray[next], seedArray[nextPartner]);
}

double ZEVORandom::Sample() { return NextInt() * (1.0 / BIG); }

int ZEVORandom::Range(int minValue, int maxValue) {
  // As a double, since the distance between two ints may not fit an int.
  const double distance = static_cast<double>(maxValue) - minValue;
  return static_cast<int>(minValue + static_cast<std::int64_t>(Sample() * distance));
}

float ZEVORandom::RangeFloat(float minValue, float maxValue) {
  const float range = maxValue - minValue;
  const double sample = range <= 0x1p31f ? Sample() : SampleForLargeRange();
  return static_cast<float>(sample * range) + minValue;
}

// With twice as many steps.
double ZEVORandom::SampleForLargeRange() {
  const double size = NextInt();
  const bool negative = NextInt() % 2 == 0;
  return ((negative ? -size : size) + (BIG - 1)) / (2.0 * BIG - 1);
}
