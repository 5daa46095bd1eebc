#pragma once

#include <string>

#include "engine/scene/scene_object.h"

namespace Engine {

// Puts something into a part of the interface: on the layer of its new parent, at the parent's origin,
// unturned and unscaled. All of it holds before any hook of the child runs.
SceneObject& AddChild(SceneObject& parent, std::string name);
SceneObject& AddChild(SceneObject& parent, const SceneObject& original);  // a copy, such as a template's

}  // namespace Engine
