#pragma once

namespace Engine {

// Time that is left, in seconds. It only passes while somebody counts, so who is paused loses none.
class Countdown {
 public:
  explicit Countdown(double seconds) : left(seconds) {}

  // Whether nothing is left after this.
  bool Pass(double seconds) {
    left -= seconds;
    return left <= TOLERANCE;
  }

 private:
  // Waits are meant in whole frames, but written as seconds with three decimals: 0.067 for four frames of a
  // sixtieth. Without it they would end a frame late.
  static constexpr double TOLERANCE = 0.0005;

  double left;
};

}  // namespace Engine
