#pragma once

#include <string_view>

#include "engine/camera/camera_controller.h"

namespace Engine {

// Shakes the camera beside it: swings to and fro that grow weaker until they end.
class CameraShaker final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.CameraShaker";

  glm::vec2 strength{0, 0};            // how far it swings
  float duration = 0;                  // seconds
  int vibrato = 10;                    // swings in that time
  float smoothness = 0;                // seconds by which the camera lags behind a swing: 0 jumps
  float randomness = 0;                // 0 swings along one line, 1 in any direction
  bool useRandomInitialAngle = false;  // else the first one goes to the upper right
  glm::vec3 rotation{0, 0, 0};         // degrees by which it turns with a swing; never more than 45

  void Shake();  // from the beginning, also while it shakes
  bool IsShaking() const { return isShaking; }

  // For the controller: goes on by some time and moves the view.
  CameraView Shaken(CameraView view, float seconds);

 private:
  void Swing();

  bool isShaking = false;
  float elapsed = 0;
  float nextSwing = 0;
  float angle = 0;
  float side = 1;
  glm::vec2 swing{0, 0};  // where it is heading, and where it is
  glm::vec2 shift{0, 0};
  glm::vec3 swingTurn{0, 0, 0};
  glm::vec3 turn{0, 0, 0};
};

}  // namespace Engine
