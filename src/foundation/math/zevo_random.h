#pragma once

#include <array>

// A generator of its own, for draws that have to come again with the same seed. 5 and -5 are one seed.
class ZEVORandom {
 public:
  ZEVORandom();  // one of a thousand seeds, by the clock
  explicit ZEVORandom(int seed);

  int Seed() const { return initialSeed; }

  int NextInt();  // 0 to 2147483646

  // From 0 to just below 1.
  double Sample();
  double NextNumber() { return Sample(); }
  float NextFloat() { return static_cast<float>(Sample()); }

  int Range(int minValue, int maxValue);  // without maxValue
  float RangeFloat(float minValue, float maxValue);

 private:
  double SampleForLargeRange();

  int initialSeed;
  std::array<int, 56> seedArray{};  // the first one is never used
  int next = 0;
  int nextPartner = 21;
};
