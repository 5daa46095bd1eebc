#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/scene/template.h"

// Puts templates into the interface.
namespace PrefabUtils {

using Prefab = std::shared_ptr<Engine::Template>;

// Kept until the application ends. None, with an error in the log, where nothing lies at the path.
Prefab LoadPrefab(const std::string& path);

// Over frames. Both are called at once for what is kept already, and a missing template arrives as none.
void LoadPrefabAsync(const std::string& path, std::function<void(float)> progress,
                     std::function<void(const Prefab&)> finish);

// At the parent's origin and on its layer, with everything below it. Fails when there is no template.
Engine::SceneObject& InstantiatePrefab(Engine::SceneObject& parent, const std::string& path);
Engine::SceneObject& InstantiatePrefab(Engine::SceneObject& parent, const Prefab& prefab);

}  // namespace PrefabUtils
