#pragma once

#include "engine/rendering/canvas.h"

namespace Engine {

class Camera;

// Paints what all cameras show, in the size of the screen.
void PaintScreen(Canvas& canvas);

// Paints what one camera shows over what is there. The screen has to be as large as the canvas.
void PaintCamera(const Camera& camera, Canvas& canvas);

}  // namespace Engine
