#pragma once

namespace Skills {

class Character;

// How a caster goes at its enemy, along x.

// The part of a way that leaves a distance, and no more than the maximum unless that is negative.
float WayToDistance(float way, float distanceToKeep, float maxDistance);

void FaceAndMoveAlong(Character& caster, float way);

}  // namespace Skills
