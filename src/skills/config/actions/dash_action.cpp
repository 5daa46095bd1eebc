/*
 * Lists the settings of both kinds of dash and converts their lengths from frames to seconds.
 */
#include "skills/config/actions/dash_action.h"

#include "engine/json/member_list.h"
#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {

void DashAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("endFrame", endFrame);
  members("distance", distance);
  members("uniform", uniform);
  members("blendTime", blendTime);
  members("ignoreObstacles", ignoreObstacles);
}

// Converts at 30 frames a second, then divides by the time scale: 15 frames last 0.5 seconds at
// scale 1 and 0.25 at scale 2. The scale mustn't be zero.
float DashAction::ShowEndFrameInSeconds(float scaleTime) const {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(endFrame) / scaleTime;
}

void DashTowardTargetAction::Members(Engine::MemberList& members) {
  BaseAction::Members(members);
  members("durationInFrames", durationInFrames);
  members("distanceToKeep", distanceToKeep);
  members("maxDistance", maxDistance);
  members("uniform", uniform);
}

// Works like the length of DashAction: 45 frames at scale 1.5 give 1 second.
float DashTowardTargetAction::ShowDurationInSeconds(float scaleTime) const {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(durationInFrames) / scaleTime;
}

}  // namespace Skills
