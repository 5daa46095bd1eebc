/*
 * Shakes a position with pulses that alternate between left and right, each lasting a single
 * update before the offset returns to zero.
 */
#include "entity_world/movement/requests/vibration_request.h"

#include <cmath>

VibrationRequest::Vibration::Vibration(LocalPosition& position, const Settings& vibrationSettings)
    : pos(position), settings(vibrationSettings) {
  // No time has passed yet, which sets off the first pulse. The position is already used here, so
  // it must be constructed before the vibration.
  Update(0);
}

void VibrationRequest::Vibration::Update(float dt) {
  localPos = {0, 0};
  if (isStopped) return;
  elapsed += dt;
  elapsedSinceLastVibration += dt;
  const float pause = 1 / static_cast<float>(settings.frequency);  // endless for a frequency of 0
  if (elapsedSinceLastVibration >= pause || elapsed == 0) {
    // The excess is dropped: at 10 pulses a second and steps of 0.04 s, one comes every 0.12 s.
    elapsedSinceLastVibration = 0;
    ++vibrationCount;
    localPos.x = vibrationCount % 2 == 1 ? -Amplitude() : Amplitude();
  }
  if (!completed && elapsed >= settings.duration) {
    completed = true;
    localPos = {0, 0};
  }
  pos.Set(localPos);
}

float VibrationRequest::Vibration::Amplitude() const {
  if (!settings.shouldDecay) return settings.xAmplitude;
  const double decay = std::exp(-static_cast<double>(settings.decayConstant) * elapsed);
  return static_cast<float>(settings.xAmplitude * decay);
}

void VibrationRequest::Vibration::Stop() {
  isStopped = true;
  pos.Set({0, 0});
}
