#pragma once

#include <glm/glm.hpp>
#include <map>

#include "engine/scene/ref.h"

namespace Skills {

class Character;

// Remembers where a character has been in each of the last ten seconds' frames, 30 a second.
class TargetPositionTracker {
 public:
  void StartTracking(Character& tracked) { target = tracked; }
  void Update(float dt);
  glm::vec3 PositionAt(int frame) const;  // fails for a frame that isn't remembered

 private:
  static constexpr int history_size = 300;

  Engine::Ref<Character> target;
  float elapsed = 0;
  std::map<int, glm::vec3> positionsByFrames;
};

}  // namespace Skills
