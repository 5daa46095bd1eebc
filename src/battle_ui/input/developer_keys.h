#pragma once

class Entity;

// What developers can do from a keyboard and players can't: make the hero cast whatever he has, bring runes,
// open and finish bosses, lose the run, and steer another fighter.
namespace DeveloperKeys {

void Handle(Entity& hero);  // once a frame, before the world moves

}  // namespace DeveloperKeys
