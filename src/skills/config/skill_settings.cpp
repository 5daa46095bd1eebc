/*
 * Lists the settings of a skill for reading and writing, and turns its frame numbers into seconds.
 * The time methods all go through one helper and differ only in the frame they pass; the scale
 * comes from the caller, not from scaleTime.
 */
#include "skills/config/skill_settings.h"

#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {
namespace {

// A faster skill reaches a frame sooner, hence the division: frame 45 is 1.5 seconds at normal
// speed and 0.75 at scale 2. The scale must be above zero.
float ScaledSeconds(int frame, float scale) {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(frame) / scale;
}

}  // namespace

// These strings are the names of the fields in the data, so changing one cuts it off from existing
// files.
void SkillSettings::Members(Engine::MemberList& members) {
  members("skillClassName", skillClassName);
  members("animationName", animationName);
  members("scaleTime", scaleTime);
  members("lifetimeInSeconds", lifetimeInSeconds);
  members("channelingExitFrame", channelingExitFrame);
  members("acceptWindowStartFrame", acceptWindowStartFrame);
  members("acceptWindowEndFrame", acceptWindowEndFrame);
  members("attackStateWindowStartFrame", attackStateWindowStartFrame);
  members("attackStateWindowEndFrame", attackStateWindowEndFrame);
  members("extras", extras);
  members("events", events);
}

float SkillSettings::AcceptWindowStartTimeInSeconds(float scale) const {
  return ScaledSeconds(acceptWindowStartFrame, scale);
}

float SkillSettings::AcceptWindowEndTimeInSeconds(float scale) const {
  return ScaledSeconds(acceptWindowEndFrame, scale);
}

float SkillSettings::AttackStateWindowStartTimeInSeconds(float scale) const {
  return ScaledSeconds(attackStateWindowStartFrame, scale);
}

float SkillSettings::AttackStateWindowEndTimeInSeconds(float scale) const {
  return ScaledSeconds(attackStateWindowEndFrame, scale);
}

float SkillSettings::ChannelingDuration(float scale) const {
  return ScaledSeconds(channelingExitFrame, scale);
}

}  // namespace Skills
