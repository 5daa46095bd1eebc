#pragma once

#include "engine/rendering/drawing.h"

namespace Engine {

class Camera;

// Adds everything that a camera draws, from the back to the front.
void DrawScene(const Camera& camera, Drawing& drawing);

}  // namespace Engine
