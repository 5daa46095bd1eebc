/*
 * Loads templates by path, at once or over frames, and adds copies of them below a parent object.
 * Both ways of loading share one map, so a template loaded by either is found by the other.
 */
#include "foundation/loading/prefab_utils.h"

#include "engine/core/per_application.h"
#include "engine/tasks/task_runner.h"
#include "engine/ui/add_child.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"

namespace PrefabUtils {
namespace {

const Engine::PerApplication<std::unordered_map<std::string, Prefab>> prefabs;

// Takes its arguments by value because the task runs on after LoadPrefabAsync has returned, when
// references to the caller's objects could dangle.
Engine::Task LoadPrefabAsyncIE(std::string path, std::function<void(float)> progress,
                               std::function<void(const Prefab&)> finish) {
  // The entry stays empty until the load ends, so a second call for the path in the meantime makes
  // a request of its own.
  if ((*prefabs)[path] == nullptr) {
    const auto request = Engine::Resources::Current().LoadAsync(path);
    while (!request->IsDone()) {
      progress(request->Progress());
      co_await Engine::NextFrame();
    }
    // Not read again: the request still holds it.
    (*prefabs)[path] = Engine::Resources::Current().Load<Engine::Template>(path);
  }
  const Prefab prefab = (*prefabs)[path];
  progress(1);
  finish(prefab);
}

}  // namespace

Prefab LoadPrefab(const std::string& path) {
  // A reference, so that the load below fills the map's entry. A failed one stays empty and is
  // tried, and logged, again on the next call.
  Prefab& prefab = (*prefabs)[path];
  if (prefab == nullptr) prefab = Engine::Resources::Current().Load<Engine::Template>(path);
  if (prefab == nullptr) DLog::LogError("Not found prefab: " + path);
  return prefab;
}

void LoadPrefabAsync(const std::string& path, std::function<void(float)> progress,
                     std::function<void(const Prefab&)> finish) {
  Engine::TaskRunner::Shared().Start(LoadPrefabAsyncIE(path, std::move(progress), std::move(finish)));
}

Engine::SceneObject& InstantiatePrefab(Engine::SceneObject& parent, const std::string& path) {
  return InstantiatePrefab(parent, LoadPrefab(path));
}

Engine::SceneObject& InstantiatePrefab(Engine::SceneObject& parent, const Prefab& prefab) {
  NotNullReference::Check(prefab, "prefab");
  return Engine::AddChild(parent, prefab->Root());
}

}  // namespace PrefabUtils
