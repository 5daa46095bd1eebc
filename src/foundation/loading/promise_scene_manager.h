#pragma once

#include <memory>
#include <string>

#include "engine/scene/scene_manager.h"
#include "engine/tasks/promise.h"

namespace PromiseSceneManager {

inline constexpr const char* LOADING_SCENE = "Loading";
inline constexpr const char* SPLASH_SCENE = "Title";
inline constexpr const char* BATTLE_SCENE = "MovementSystem";
inline constexpr const char* DUNGEON_SCENE = "Dungeon";
inline constexpr const char* DUNGEON_SELECTOR = "DungeonSelector";
inline constexpr const char* HUB = "Hub";

using Operation = std::shared_ptr<Engine::SceneOperation>;

// Resolves when the scene is loaded and waits: it takes the place of the others only once the operation may
// activate it. Rejected when its file is broken.
Engine::Promise<Operation> LoadScene(const std::string& sceneName);

Engine::Promise<Operation> UnloadScene(const std::string& sceneName);

}  // namespace PromiseSceneManager
