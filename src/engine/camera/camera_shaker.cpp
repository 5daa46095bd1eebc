/*
 * Lays a fading sway over a view: Shake starts it, Shaken eases towards the current swing each
 * frame, and Swing picks the next one on the opposite side.
 */
#include "engine/camera/camera_shaker.h"

#include <glm/gtc/constants.hpp>

#include "engine/camera/smoothing.h"
#include "engine/effects/chance.h"
#include "engine/math/rotation.h"

namespace Engine {

void CameraShaker::Shake() {
  isShaking = true;
  elapsed = 0;
  nextSwing = 0;
  side = 1;
  angle = glm::quarter_pi<float>();
  if (useRandomInitialAngle) angle = Chance(0, glm::two_pi<float>());
}

CameraView CameraShaker::Shaken(CameraView view, float seconds) {
  elapsed += seconds;
  // Must come before the division by duration below, which a duration of 0 thus never reaches.
  isShaking = isShaking && elapsed < duration;
  if (!isShaking) {
    shift = {0, 0};
    turn = {0, 0, 0};
    return view;
  }
  if (elapsed >= nextSwing) Swing();

  const float fraction = SmoothFraction(smoothness, seconds);
  shift += (swing - shift) * fraction;
  turn += (swingTurn - turn) * fraction;

  const float remaining = 1 - elapsed / duration;
  view.middle += shift * remaining;
  view.turn = RotationFromDegrees(turn * remaining);
  return view;
}

void CameraShaker::Swing() {
  // A duration of 0.5 and a vibrato of 10 give a swing every 0.05 s.
  nextSwing += duration / static_cast<float>(std::max(vibrato, 1));
  swing = strength * glm::vec2(std::cos(angle), std::sin(angle));
  swingTurn = glm::clamp(rotation, -45.0f, 45.0f) * side;

  const float deviation = Chance(-1, 1) * std::clamp(randomness, 0.0f, 1.0f);
  // Half a turn, more or less: a randomness of 0.5 gives between 90 and 270 degrees.
  angle += glm::pi<float>() * (1 + deviation);
  side = -side;
}

}  // namespace Engine
