#pragma once

namespace Skills {

// Makes the classes known that skill files can name. For when the game starts.
void NameSkillClasses();

}  // namespace Skills
