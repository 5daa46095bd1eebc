#pragma once

#include <optional>
#include <string_view>

#include "skills/config/base_event.h"
#include "skills/framework/skill.h"

namespace Skills {

class SkillFrameConfig;

// Events that wait for the script of their skill. It knows them by what they do, or by a cookie as well.

bool IsManual(const BaseEvent& event, ActionType action,
              std::optional<std::string_view> cookie = std::nullopt);

// The first one in the file, or none.
Skill::Event FindManual(const SkillFrameConfig& file, ActionType action,
                        std::optional<std::string_view> cookie = std::nullopt);

}  // namespace Skills
