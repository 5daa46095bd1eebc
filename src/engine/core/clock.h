#pragma once

#include "engine/core/application_part.h"

namespace Engine {

// The game's time, in seconds. It stands still within a frame and moves with the time scale: 0 pauses it.
class Clock : public ApplicationPart<Clock> {
 public:
  // A frame never counts for more than this, however long the machine slept.
  static constexpr double longestFrame = 1.0 / 3.0;

  float Time() const { return static_cast<float>(time); }
  float DeltaTime() const { return static_cast<float>(deltaTime); }
  float UnscaledDeltaTime() const { return static_cast<float>(unscaledDeltaTime); }
  int FrameCount() const { return frameCount; }

  // For sums over long waits, which a float would lose.
  double PreciseTime() const { return time; }

  // Counts from the next frame on.
  float TimeScale() const { return timeScale; }
  void SetTimeScale(float scale);

  float FixedStep() const { return fixedStep; }
  void SetFixedStep(float seconds);

  // How many frames the host aims at in a second of real time.
  int TargetFrameRate() const { return targetFrameRate; }
  void SetTargetFrameRate(int framesPerSecond);

  // The host's side: begins a frame that came `seconds` after the last.
  void Advance(double seconds);
  // Whether a fixed step has come due; takes it if so.
  bool TakeFixedStep();

 private:
  double time = 0;
  double deltaTime = 0;
  double unscaledDeltaTime = 0;
  double fixedTime = 0;
  float timeScale = 1;
  float fixedStep = 0.02f;
  int frameCount = 0;
  int targetFrameRate = 60;
};

}  // namespace Engine
