#pragma once

#include <chrono>

namespace Engine {

// How long work may go on, in real time. Infinity never ends.
class Deadline {
 public:
  explicit Deadline(double secondsFromNow) : length(secondsFromNow) {}

  bool HasPassed() const { return Clock::now() - start >= length; }

 private:
  using Clock = std::chrono::steady_clock;

  Clock::time_point start = Clock::now();
  std::chrono::duration<double> length;
};

}  // namespace Engine
