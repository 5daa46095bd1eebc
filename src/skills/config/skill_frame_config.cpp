/*
 * Converts a skill's events between their embedded JSON and the parsed collection, and copies a
 * skill's settings.
 */
#include "skills/config/skill_frame_config.h"

#include "engine/json/json.h"

namespace Skills {

std::vector<EventCollection> SkillFrameConfig::ParseEventCollection() const {
  return events.Read<std::vector<EventCollection>>();
}

void SkillFrameConfig::SerializeEventCollection() {
  events = Engine::EmbeddedJson({Engine::WriteJson(eventCollection, {.typeHints = true, .indent = 2})});
}

// Assigns only the SkillSettings part. The clone's eventCollection and extrasObject start empty
// and must be read again before use.
std::shared_ptr<SkillFrameConfig> SkillFrameConfig::Clone() const {
  auto clone = std::make_shared<SkillFrameConfig>();
  static_cast<SkillSettings&>(*clone) = *this;
  return clone;
}

}  // namespace Skills
