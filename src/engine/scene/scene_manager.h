#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/application_part.h"
#include "engine/core/deadline.h"
#include "engine/scene/scene_object.h"

namespace Engine {

// The roots of one scene. While it isn't live (still being loaded, or a template's) its objects sleep: their
// components can be read, but no hook runs.
struct Scene {
  explicit Scene(std::string sceneName) : name(std::move(sceneName)) {}

  std::string name;
  bool live = false;
  std::vector<std::unique_ptr<SceneObject>> roots;
};

enum class SceneMode {
  Single,   // takes the place of all loaded scenes
  Additive  // comes beside them
};

class SceneFile;

// A load or an unload that goes on over frames. A failure that nobody asked for is logged in the end.
class SceneOperation {
 public:
  // Where a load waits that may not activate its scene yet.
  static constexpr float LOADED = 0.9f;

  ~SceneOperation();

  float Progress() const { return progress; }  // 0 to 1
  bool IsDone() const { return progress == 1 || failure != nullptr; }
  void ThrowIfFailed() const;
  void AllowActivation(bool allow) { mayActivate = allow; }

 private:
  friend class SceneManager;

  enum class Kind { LoadSingle, LoadAdditive, Unload };
  SceneOperation(std::string sceneName, Kind operationKind)
      : name(std::move(sceneName)), kind(operationKind) {}

  std::string name;
  Kind kind;
  bool mayActivate = true;
  float progress = 0;
  std::exception_ptr failure;
  mutable bool wasHeard = false;

  // Of a load: the scene as far as it has been built, not yet live.
  std::shared_ptr<SceneFile> file;
  std::unique_ptr<Scene> scene;
};

// The loaded scenes. Changes take place between frames: a single load first destroys everything that isn't
// kept alive, then creates the new scene's objects, which start in the frame that begins.
class SceneManager : public ApplicationPart<SceneManager> {
 public:
  SceneManager();

  // The scene is read from the resource "Scenes/<name>", here within the call, which fails if that can't be
  // done. It comes with the next frame.
  std::shared_ptr<SceneOperation> Load(const std::string& name);
  // Read over frames. A single load ends those that were asked for before it.
  std::shared_ptr<SceneOperation> LoadAsync(const std::string& name, SceneMode mode);
  // Fails for a scene that isn't loaded.
  std::shared_ptr<SceneOperation> UnloadAsync(const std::string& name);

  // Of game time, since the latest scene came.
  float SecondsSinceLoad() const;

  // Makes an object survive single loads. One that has a parent leaves it.
  void KeepAlive(SceneObject& object);

  // Among active objects, scene by scene in hierarchy order.
  SceneObject* FindObject(std::string_view name) const;
  template <class T>
  T* FindComponent() const;
  template <class T, class Visit>
  void VisitComponents(const Visit& visit) const;  // all of them, in the same order

  // Where new roots go: the scene that was last loaded in single mode.
  Scene& ActiveScene() const { return *scenes[1]; }

  // Takes a sleeping tree into the live ones, under a parent or as a root of the active scene.
  SceneObject& Adopt(std::unique_ptr<SceneObject> tree, SceneObject* parent);

  // The frame's side.
  void ChangeScenes(const Deadline& loadingEnd);
  void RemoveDestroyed();
  void RemoveAll();
  void TellAll(void (Component::*hook)());

 private:
  friend class SceneObject;
  friend void Destroy(SceneObject& object);
  friend void Destroy(Component& component);
  friend void DestroyImmediate(SceneObject& object);

  using Scenes = std::vector<std::unique_ptr<Scene>>;

  Scenes::const_iterator FindScene(const std::string& name) const;
  std::shared_ptr<SceneOperation> Begin(const std::string& name, SceneOperation::Kind kind);
  void EndFirst(std::size_t count);
  void Step(SceneOperation& operation, const Deadline& loadingEnd);
  static void Read(SceneOperation& operation, const Deadline& end);
  static void BuildNextRoot(SceneOperation& operation);
  void Activate(std::unique_ptr<Scene> loaded, bool alone);
  void Unload(const std::string& name);
  void Clear(Scene& scene);  // leaves it asleep
  void Remove(SceneObject& object);
  void Remove(Component& component);

  Scenes scenes;  // first what is kept alive, then the active one
  std::vector<std::shared_ptr<SceneOperation>> operations;
  double lastLoad = 0;

  // One of the two is set.
  struct Doomed {
    Ref<SceneObject> object;
    Ref<Component> component;
  };
  std::vector<Doomed> doomed;
  std::vector<std::unique_ptr<Tracked>> remains;  // destroyed, but perhaps still on somebody's call stack
};

template <class T>
T* SceneManager::FindComponent() const {
  for (const auto& scene : scenes) {
    for (const auto& root : scene->roots) {
      if (T* const found = root->template FindInChildren<T>()) return found;
    }
  }
  return nullptr;
}

template <class T, class Visit>
void SceneManager::VisitComponents(const Visit& visit) const {
  for (const auto& scene : scenes) {
    for (const auto& root : scene->roots) {
      root->template VisitInChildren<T>(Search::Active, [&](T& found) { return visit(found), false; });
    }
  }
}

}  // namespace Engine
