#pragma once

#include <glm/glm.hpp>

class Stats;
enum class StatsType;

namespace Skills {

class Character;

// What scripts ask about characters.

Stats& StatsOf(const Character& character, StatsType type);  // fails when it has none of that type
glm::vec2 BodyMiddle(const Character& character);            // from where it stands

}  // namespace Skills
