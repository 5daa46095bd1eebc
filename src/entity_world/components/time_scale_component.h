#pragma once

#include <algorithm>

#include "entity_world/entities/component.h"

// An entity's own clock. Projectiles share that of the character who launched them.
class TimeScaleComponent final : public IComponent {
 public:
  explicit TimeScaleComponent(float initialTimeScale)
      : timeScale(initialTimeScale), originalTimeScale(initialTimeScale) {}

  // It stands still until every pause has been undone.
  void Pause() { ++pauseCount; }
  void Unpause() { pauseCount = std::max(pauseCount - 1, 0); }
  bool IsPaused() const { return pauseCount > 0; }

  float TimeScale() const { return timeScale; }
  void ChangeTimeScaleTo(float value) { timeScale = value; }
  void ReturnToOriginalTimeScale() { timeScale = originalTimeScale; }

 private:
  float timeScale;
  int pauseCount = 0;
  float originalTimeScale;
};
