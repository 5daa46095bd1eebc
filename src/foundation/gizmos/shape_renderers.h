#pragma once

#include <map>
#include <typeindex>

#include "engine/rendering/drawing.h"
#include "foundation/gizmos/shapes.h"

namespace Utils::Gizmos {

// Draws the edges of the shapes of one class.
using ShapeRenderer = void (*)(const Shape& shape, Engine::Drawing& drawing);

// By that class.
std::map<std::type_index, ShapeRenderer> SupportedRenderers();

}  // namespace Utils::Gizmos
