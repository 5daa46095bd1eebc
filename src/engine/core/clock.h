#pragma once

#include <memory>
#include <vector>

#include "engine/core/application_part.h"

namespace Engine {

// The game's time, in seconds. It stands still within a frame and moves with the time scale.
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

  // Counts from the next frame on. 0 while the game is paused.
  float TimeScale() const { return pause.expired() ? timeScale * Pace() : 0; }
  // The usual one. Ends whatever pauses the game or changes its pace.
  void SetTimeScale(float scale);

  // These last for as long as somebody keeps the result. What was slow before a pause goes on as usual after
  // it; a pace that begins meanwhile holds then. Of several paces the latest counts.
  using Hold = std::shared_ptr<const float>;
  [[nodiscard]] Hold Pause();
  [[nodiscard]] Hold ChangePace(float scale);
  float Pace() const;  // that of a game that isn't paused

  // As short as the game is slow, so that as many come due in a second of real time.
  float FixedStep() const { return 0.02f * Pace(); }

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
  std::weak_ptr<const float> pause;  // the same for everybody who pauses the game
  std::vector<std::weak_ptr<const float>> paces;
  int frameCount = 0;
  int targetFrameRate = 60;
};

}  // namespace Engine
