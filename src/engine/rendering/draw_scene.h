#pragma once

#include <array>
#include <string_view>

#include "engine/rendering/drawing.h"

namespace Engine {

class Camera;

// What renderers can name as theirs, from the back to the front. Any other name counts as "Default".
inline constexpr std::array<std::string_view, 4> SORTING_LAYERS{"Background", "Default", "Effects",
                                                                "Foreground"};

// Adds everything that a camera draws, from the back to the front.
void DrawScene(const Camera& camera, Drawing& drawing);

}  // namespace Engine
