#pragma once

#include <vector>

namespace Engine {

class SceneObject;

// Puts siblings that nobody has placed below one another, around the middle of their parent, in as many
// columns as a screen needs. What shows nothing stays where it is.
void Stack(const std::vector<SceneObject*>& siblings);

}  // namespace Engine
