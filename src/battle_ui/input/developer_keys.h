#pragma once

class Entity;

// What developers can do from a keyboard and players can't: make the hero cast whatever he has, bring runes,
// open and finish bosses, lose, restart or leave the run, steer another fighter, and see what the hero is
// doing and the shapes that the code of the fight shows.
namespace DeveloperKeys {

// Once a frame, before the world moves.
void Handle(Entity& hero);
Entity* HandleOther(const Entity& hero);  // gives whose buttons it has pressed, if anybody's

// The first other fighter of the running dungeon; none where the hero is alone.
Entity* FindOther(const Entity& hero);

}  // namespace DeveloperKeys
