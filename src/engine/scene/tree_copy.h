#pragma once

#include <memory>

namespace Engine {

class SceneObject;

// A sleeping copy of a whole tree (see Instantiate).
std::unique_ptr<SceneObject> CopyTree(const SceneObject& original);

}  // namespace Engine
