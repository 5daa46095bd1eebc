#pragma once

#include <string>

#include "engine/scene/scene_object.h"

// What floats over characters comes from here, by the path of its layout, and is used again.
namespace HUDPool {

// At the root's origin, switched on.
Engine::SceneObject& Spawn(const std::string& path);
void Recycle(Engine::SceneObject& object);  // nothing for others' objects
// Holds all of it. Made when it is first needed, and again when it has gone with its scene.
Engine::SceneObject& GetRoot();

}  // namespace HUDPool
