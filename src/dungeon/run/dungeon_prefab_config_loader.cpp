/*
 * Loads the parts of a map as templates from one folder scheme, where only the folder differs
 * between the kinds. The spawn configuration goes a step further: it is read out of its prefab
 * before the promise hands it on.
 */
#include "dungeon/run/dungeon_prefab_config_loader.h"

#include "dungeon/config/dungeon_spawn_config.h"
#include "foundation/loading/resource_loader_promise.h"

namespace DungeonPrefabConfigLoader {
namespace {

Engine::Promise<Prefab> Load(int mapId, std::string_view folder, const std::string& name) {
  // Map 3, folder "Camera" and name "Main" give "Maps/Map3/Camera/Main".
  return ResourceLoaderPromise::Load<Engine::Template>(fmt::format("Maps/Map{}/{}/{}", mapId, folder, name),
                                                       Utils::Context::Dungeon, ResourceLoadMode::Async);
}

}  // namespace

Engine::Promise<Prefab> LoadCameraPrefab(int mapId, const std::string& name) {
  return Load(mapId, "Camera", name);
}
Engine::Promise<Prefab> LoadTerrainPrefab(int mapId, const std::string& name) {
  return Load(mapId, "Terrain", name);
}
Engine::Promise<Prefab> LoadTerrainColliderPrefab(int mapId, const std::string& name) {
  return Load(mapId, "TerrainCollider", name);
}

Engine::Promise<std::shared_ptr<const DungeonSpawnConfig>> LoadSpawnConfig(int mapId,
                                                                           const std::string& name) {
  return Load(mapId, "Spawner", name).Then([](const Prefab& prefab) {
    auto& config = prefab->Root().Require<DungeonSpawnConfig>();
    // Has to happen before the configuration is handed out, as receivers get it const.
    config.Deserialize();
    // Points at the component but shares ownership of the whole template, in which the component
    // lives. A caller that keeps only the configuration thereby keeps its template loaded.
    return std::shared_ptr<const DungeonSpawnConfig>(prefab, &config);
  });
}

}  // namespace DungeonPrefabConfigLoader
