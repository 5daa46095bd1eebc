#pragma once

// How high and how fast a jump is, from its height and its times. In units and seconds.
namespace BetterJump {

constexpr float GravityForPeaking(float height, float timeToPeak) {
  return -2 * height / (timeToPeak * timeToPeak);
}
constexpr float GravityForGrounding(float height, float timeToGround) {
  return -2 * height / (timeToGround * timeToGround);
}
constexpr float InitialVerticalSpeed(float height, float timeToPeak) { return 2 * height / timeToPeak; }
constexpr float Speed(float initialSpeed, float acceleration, float time) {
  return acceleration * time + initialSpeed;
}
constexpr float Height(float gravity, float time, float initialSpeed, float initialHeight) {
  return gravity * 0.5f * (time * time) + time * initialSpeed + initialHeight;
}

}  // namespace BetterJump
