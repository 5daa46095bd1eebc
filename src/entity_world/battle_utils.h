#pragma once

// What all of a fight shares.
namespace BattleUtils {

// The fight's own chance. Its draws follow from the second of the week at which the game was started and from
// how many there were before.
void InitSeed();
float RandomRange(float min, float max);  // both included
int RandomRange(int min, int max);        // without max
bool RandomHit(float rate);               // happens in this share of all cases, from 0 to 1

}  // namespace BattleUtils
