#pragma once

#include <benchmark/benchmark.h>

#include "allocations.h"

// Runs frame after frame for the benchmark, which also tells how often each of them allocates. The first few
// don't count: they find the memory that the others keep.
template <class Frame>
void MeasureFrames(benchmark::State& state, const Frame& frame) {
  for (int i = 0; i < 3; ++i) frame();
  const std::uint64_t before = AllocationCount();
  for (auto _ : state) frame();
  state.counters["allocations/frame"] =
      static_cast<double>(AllocationCount() - before) / static_cast<double>(state.iterations());
}
