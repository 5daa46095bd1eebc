#pragma once

#include "engine/rendering/canvas.h"

namespace Engine {

// Paints what all cameras show, in the size of the screen.
void PaintScreen(Canvas& canvas);

}  // namespace Engine
