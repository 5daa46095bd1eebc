#pragma once

#include <memory>
#include <vector>

#include "engine/core/clock.h"
#include "engine/scene/ref.h"

class GameLoop;

namespace Skills {

// Lets the game run slower for a while, at the longest for as long as this is there.
class SlowMotion final : public Engine::Tracked {
 public:
  explicit SlowMotion(std::weak_ptr<GameLoop> gameLoop);

  void Perform(float timeScale, float duration);  // seconds of real time

 private:
  void End(const float* pace);
  void ScaleLoop() const;

  std::weak_ptr<GameLoop> gameLoop;
  std::vector<Engine::Clock::Hold> running;
};

}  // namespace Skills
