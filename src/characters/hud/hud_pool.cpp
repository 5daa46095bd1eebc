#include "characters/hud/hud_pool.h"

#include <unordered_map>

#include "engine/core/per_application.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/camera_utils.h"
#include "interface/layout/asset_paths.h"

namespace HUDPool {
namespace {

// The objects that nobody uses, by path.
const Engine::PerApplication<std::unordered_map<std::string, std::vector<Engine::Ref<Engine::SceneObject>>>>
    pool;
const Engine::PerApplication<Engine::Ref<Engine::SceneObject>> root;

// On every object of the pool.
struct PoolMark final : Engine::Component {
  std::string path;
  bool isUsed = true;
};

void PlaceAtOrigin(Engine::SceneObject& object) {
  object.SetParent(&GetRoot());
  object.transform.SetLocalPosition({0, 0, 0});
  object.transform.SetLocalScale({1, 1, 1});
}

}  // namespace

Engine::SceneObject& Spawn(const std::string& path) {
  std::vector<Engine::Ref<Engine::SceneObject>>& free = (*pool)[path];
  while (!free.empty()) {
    const Engine::Ref<Engine::SceneObject> object = free.back();
    free.pop_back();
    if (!object) continue;  // it went with its scene
    object->Require<PoolMark>().isUsed = true;
    PlaceAtOrigin(*object);
    object->SetActive(true);
    return *object;
  }
  Engine::SceneObject& made = PrefabUtils::InstantiatePrefab(GetRoot(), path);
  made.Add<PoolMark>().path = path;
  return made;
}

void Recycle(Engine::SceneObject& object) {
  auto* const mark = object.Find<PoolMark>();
  if (mark == nullptr || !std::exchange(mark->isUsed, false)) return;
  object.SetActive(false);
  if (!*root) return;             // all of it goes with the scene
  object.SetParent(root->Get());  // else it would go with what it has been a part of
  (*pool)[mark->path].emplace_back(object);
}

Engine::SceneObject& GetRoot() {
  if (!*root) {
    *root = PrefabUtils::InstantiatePrefab(CameraUtils::GetCamera(CameraGroup::UI_2), AssetPaths::HUD_ROOT);
  }
  return **root;
}

}  // namespace HUDPool
