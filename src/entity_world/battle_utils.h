#pragma once

// What all of a fight shares.
namespace BattleUtils {

// The fight's own chance. Its draws follow from the second of the week at which the game was started and from
// how many there were before.
void InitSeed();
float RandomRange(float min, float max);  // both included
int RandomRange(int min, int max);        // without max

}  // namespace BattleUtils
