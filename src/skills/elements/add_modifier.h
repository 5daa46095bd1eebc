#pragma once

#include <memory>

namespace Modifiers {
class Modifier;
}

namespace Skills {

struct BaseEvent;
class Character;
class Skill;

// Puts the modifier of an event on a character. None when the character is too heavy for it, or for what
// takes effect at once.
std::shared_ptr<Modifiers::Modifier> AddModifier(Skill& skill, const BaseEvent& event, Character& target);

}  // namespace Skills
