#pragma once

namespace Skills {

class Character;
class Environment;

// How elements deal with the enemy that a caster means: the first one in the world, wherever it is. None
// where there is none.
Character* FindEnemy(const Environment& environment, const Character& caster);
Character* FindEnemyDeadOrAlive(const Environment& environment, const Character& caster);

// The part of a way along x that leaves a distance, and no more than the maximum unless that is negative.
float WayToDistance(float way, float distanceToKeep, float maxDistance);

// Left or right, by the sign.
void FaceAndMoveAlong(Character& caster, float way);

}  // namespace Skills
