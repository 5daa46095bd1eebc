#pragma once

#include <memory>

#include "engine/scene/ref.h"

class GameLoop;

namespace Skills {

// Lets the game run slower for a while. Several may overlap; when the last one ends, or when this goes, the
// game is as fast as it was before the first.
class SlowMotion final : public Engine::Tracked {
 public:
  explicit SlowMotion(std::weak_ptr<GameLoop> gameLoop);
  ~SlowMotion() override;

  void Perform(float timeScale, float duration);  // seconds of real time

 private:
  struct Pace {
    float timeScale;
    float fixedStep;
  };
  static Pace Present();
  void Set(const Pace& pace) const;
  void End(const Pace& before);

  std::weak_ptr<GameLoop> gameLoop;
  int running = 0;
  Pace normal{1, 0};  // before the first
};

}  // namespace Skills
