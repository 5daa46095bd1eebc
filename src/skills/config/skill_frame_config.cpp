#include "skills/config/skill_frame_config.h"

#include "engine/json/json.h"
#include "foundation/time/frame_and_seconds_converter.h"

namespace Skills {
namespace {

float ScaledSeconds(int frame, float scale) {
  return FrameAndSecondsConverter::_30Fps.FramesToSeconds(frame) / scale;
}

}  // namespace

void SkillFrameConfig::Members(Engine::MemberList& members) {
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

float SkillFrameConfig::AcceptWindowStartTimeInSeconds(float scale) const {
  return ScaledSeconds(acceptWindowStartFrame, scale);
}

float SkillFrameConfig::AcceptWindowEndTimeInSeconds(float scale) const {
  return ScaledSeconds(acceptWindowEndFrame, scale);
}

float SkillFrameConfig::AttackStateWindowStartTimeInSeconds(float scale) const {
  return ScaledSeconds(attackStateWindowStartFrame, scale);
}

float SkillFrameConfig::AttackStateWindowEndTimeInSeconds(float scale) const {
  return ScaledSeconds(attackStateWindowEndFrame, scale);
}

float SkillFrameConfig::ChannelingDuration(float scale) const {
  return ScaledSeconds(channelingExitFrame, scale);
}

std::vector<EventCollection> SkillFrameConfig::ParseEventCollection() const {
  return events.Read<std::vector<EventCollection>>();
}

void SkillFrameConfig::SerializeEventCollection() {
  events = Engine::EmbeddedJson({Engine::WriteJson(eventCollection, {.typeHints = true, .indent = 2})});
}

std::shared_ptr<SkillFrameConfig> SkillFrameConfig::Clone() const {
  auto clone = std::make_shared<SkillFrameConfig>(*this);
  clone->eventCollection.clear();
  clone->extrasObject.reset();
  return clone;
}

}  // namespace Skills
