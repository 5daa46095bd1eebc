/*
 * Records a character's position under a frame number counted from the time tracked so far, and
 * drops old entries as it goes.
 */
#include "skills/elements/teleport/target_position_tracker.h"

#include <fmt/format.h>

#include "skills/framework/character.h"

namespace Skills {

void TargetPositionTracker::Update(float dt) {
  if (!target) return;
  elapsed += dt;
  const int frame = static_cast<int>(elapsed * 30);
  // At frame 400 all up to 100 go, which leaves room for 101 to 400. Updates within the same frame
  // overwrite each other.
  positionsByFrames.erase(positionsByFrames.begin(), positionsByFrames.upper_bound(frame - history_size));
  positionsByFrames[frame] = target->Position();
}

glm::vec3 TargetPositionTracker::PositionAt(int frame) const {
  const auto found = positionsByFrames.find(frame);
  if (found == positionsByFrames.end()) {
    throw Engine::KeyNotFoundException(fmt::format("Position at frame '{}' is not tracked", frame));
  }
  return found->second;
}

}  // namespace Skills
