#pragma once

namespace Engine {

// Chance for what is only looked at. It never touches the game's own source, whose draws must not depend on
// what is on the screen.
float Chance(float min, float max);

}  // namespace Engine
