#pragma once

#include <memory>
#include <string>

#include "engine/scene/template.h"
#include "engine/tasks/promise.h"

class DungeonSpawnConfig;

// The resources of a map, by the names that the configuration of a node has for them.
namespace DungeonPrefabConfigLoader {

using Prefab = std::shared_ptr<Engine::Template>;

Engine::Promise<Prefab> LoadCameraPrefab(int mapId, const std::string& name);
Engine::Promise<Prefab> LoadTerrainPrefab(int mapId, const std::string& name);
Engine::Promise<Prefab> LoadTerrainColliderPrefab(int mapId, const std::string& name);
// Ready to be read.
Engine::Promise<std::shared_ptr<const DungeonSpawnConfig>> LoadSpawnConfig(int mapId,
                                                                           const std::string& name);

}  // namespace DungeonPrefabConfigLoader
