/*
 * Queues requests for scene changes and for deferred destruction, and carries them out when the
 * frame calls ChangeScenes and RemoveDestroyed. A load moves through its operation in steps: file,
 * root objects one by one, then activation; an unload takes a single step. Whatever is destroyed
 * passes through Remove, which runs the hooks and ends the Refs, and then lies in `remains` until
 * RemoveDestroyed frees it. The code relies on slot 0 of `scenes` holding the kept objects and
 * slot 1 the active scene.
 */
#include "engine/scene/scene_manager.h"

#include <limits>

#include "engine/core/clock.h"
#include "engine/core/guarded.h"
#include "engine/resources/resources.h"
#include "engine/scene/template.h"

namespace Engine {
namespace {

std::string PathOf(const std::string& sceneName) { return "Scenes/" + sceneName; }

}  // namespace

// ---- operations ----

SceneOperation::~SceneOperation() {
  if (failure != nullptr && !wasHeard && Console::Exists()) Console::Current().ReportException(failure);
}

void SceneOperation::ThrowIfFailed() const {
  if (failure == nullptr) return;
  // Set before the throw, so that the destructor doesn't log what a caller has already received.
  wasHeard = true;
  std::rethrow_exception(failure);
}

SceneManager::SceneManager() {
  // Both are live from the start, so objects can be created before any scene is loaded.
  for (const char* const name : {"Kept", ""}) {
    scenes.push_back(std::make_unique<Scene>(name));
    scenes.back()->live = true;
  }
}

// ---- changes of scenes ----

std::shared_ptr<SceneOperation> SceneManager::Load(const std::string& name) {
  const std::shared_ptr<SceneOperation> operation(new SceneOperation(name, SceneOperation::Kind::LoadSingle));
  // Without a time limit the loop in Read ends only when all roots are built or something throws.
  // A throw leaves here before the operation is queued.
  Read(*operation, Deadline(std::numeric_limits<double>::infinity()));
  operations.push_back(operation);
  return operation;
}

std::shared_ptr<SceneOperation> SceneManager::LoadAsync(const std::string& name, SceneMode mode) {
  if (!Resources::Current().Exists(PathOf(name)))
    throw ArgumentException(fmt::format("There is no scene '{}'", name));
  return Begin(name, mode == SceneMode::Single ? SceneOperation::Kind::LoadSingle
                                               : SceneOperation::Kind::LoadAdditive);
}

std::shared_ptr<SceneOperation> SceneManager::UnloadAsync(const std::string& name) {
  // FindScene starts at slot 1, so the kept objects can't be unloaded by name.
  if (FindScene(name) == scenes.end()) throw ArgumentException(fmt::format("Scene '{}' isn't loaded", name));
  return Begin(name, SceneOperation::Kind::Unload);
}

std::shared_ptr<SceneOperation> SceneManager::Begin(const std::string& name, SceneOperation::Kind kind) {
  operations.emplace_back(new SceneOperation(name, kind));
  return operations.back();
}

void SceneManager::ChangeScenes(const Deadline& loadingEnd) {
  // What the hooks of a new scene ask for takes place before the next frame, after what was asked earlier.
  for (std::size_t i = 0, count = operations.size(); i < count; ++i) {
    // Taken out of its slot, because hooks may queue further operations and make the vector
    // reallocate during the step. The count was fixed before the loop, so those wait for the next
    // call.
    const std::shared_ptr<SceneOperation> operation = std::exchange(operations[i], nullptr);
    try {
      Step(*operation, loadingEnd);
    } catch (...) {
      operation->failure = std::current_exception();
    }
    if (!operation->IsDone()) {
      operations[i] = operation;
    } else if (operation->kind == SceneOperation::Kind::LoadSingle && operation->failure == nullptr) {
      EndFirst(i);
    }
  }
  std::erase(operations, nullptr);
}

// What was still on its way would have been replaced with the rest.
void SceneManager::EndFirst(std::size_t count) {
  for (std::size_t i = 0; i < count; ++i) {
    const std::shared_ptr<SceneOperation> replaced = std::exchange(operations[i], nullptr);
    if (replaced == nullptr) continue;
    // Drops a half-built scene that never went live. With full progress and no failure, its holder
    // sees the operation as done.
    replaced->scene = nullptr;
    replaced->progress = 1;
  }
}

void SceneManager::Step(SceneOperation& operation, const Deadline& loadingEnd) {
  if (operation.kind == SceneOperation::Kind::Unload) {
    Unload(operation.name);
    operation.progress = 1;
  } else if (operation.progress < SceneOperation::LOADED) {
    Read(operation, loadingEnd);
  } else if (operation.mayActivate) {
    Activate(std::move(operation.scene), operation.kind == SceneOperation::Kind::LoadSingle);
    operation.progress = 1;
  }
}

// First the file, then one root object after the other.
void SceneManager::Read(SceneOperation& operation, const Deadline& end) {
  // The deadline is checked after the work, so each call gets at least one step done and a load
  // advances even when no time is left.
  do {
    if (operation.file == nullptr) {
      operation.file = Resources::Current().Require<SceneFile>(PathOf(operation.name));
      operation.scene = std::make_unique<Scene>(operation.name);
    } else {
      BuildNextRoot(operation);
    }
    // The file counts as one step beside the roots. With four roots, progress is 0.18 after the
    // file and 0.9 after the last root. The final ratio is exactly 1, so the comparison with
    // LOADED holds without rounding trouble.
    const std::size_t done = 1 + operation.scene->roots.size();
    const std::size_t all = 1 + operation.file->RootCount();
    operation.progress = SceneOperation::LOADED * (static_cast<float>(done) / static_cast<float>(all));
  } while (operation.progress < SceneOperation::LOADED && !end.HasPassed());
}

void SceneManager::BuildNextRoot(SceneOperation& operation) {
  try {
    // The number of roots built so far is also the index of the next one.
    operation.file->BuildRoot(operation.scene->roots.size(), *operation.scene);
  } catch (...) {
    const std::exception_ptr cause = std::current_exception();
    throw Exception(fmt::format("Scene '{}' is broken: {}", operation.name, Describe(cause).message), cause);
  }
}

void SceneManager::Activate(std::unique_ptr<Scene> loaded, bool alone) {
  if (alone) {
    // The active one last: whatever hooks still create lands there.
    for (std::size_t i = scenes.size(); i-- > 1;) Clear(*scenes[i]);
    // Leaves only the kept objects, so the push below puts the new scene into slot 1. An additive
    // scene goes to the end instead.
    scenes.resize(1);
  }
  Scene& scene = *loaded;
  scenes.push_back(std::move(loaded));
  lastLoad = Clock::Current().PreciseTime();
  Console::Current().Info(fmt::format("Scene '{}'", scene.name));
  // Comes after the push and before the refresh: roots read this flag to become active, and hooks
  // of a single load that create objects must find this scene as the active one.
  scene.live = true;
  SceneObject::RefreshActivityOf(scene.roots);
}

float SceneManager::SecondsSinceLoad() const {
  return static_cast<float>(Clock::Current().PreciseTime() - lastLoad);
}

void SceneManager::Unload(const std::string& name) {
  const auto found = FindScene(name);
  // Another change may have taken it away since.
  if (found == scenes.end()) return;
  Clear(**found);
  // The active scene stays, empty: new objects need a place.
  if (found == scenes.begin() + 1) {
    (*found)->live = true;
  } else {
    scenes.erase(found);
  }
}

SceneManager::Scenes::const_iterator SceneManager::FindScene(const std::string& name) const {
  return std::find_if(scenes.begin() + 1, scenes.end(),
                      [&](const auto& scene) { return scene->name == name; });
}

void SceneManager::Clear(Scene& scene) {
  // Limited to the roots present at the start. If there are three and a hook adds a fourth, this
  // loop takes three and the last loop takes the fourth.
  for (std::size_t count = scene.roots.size(); count > 0 && !scene.roots.empty(); --count) {
    Remove(*scene.roots.front());
  }
  // What hooks made meanwhile goes too. What its own hooks make stays asleep, so that this comes to an end.
  scene.live = false;
  while (!scene.roots.empty()) Remove(*scene.roots.front());
}

void SceneManager::RemoveAll() {
  // Backwards, so kept objects go last and the hooks of other scenes can still use them.
  for (std::size_t i = scenes.size(); i-- > 0;) Clear(*scenes[i]);
  RemoveDestroyed();
}

// ---- objects ----

SceneObject& SceneManager::Adopt(std::unique_ptr<SceneObject> tree, SceneObject* parent) {
  SceneObject& object = *tree;
  // The scene counts only without a parent. Joining comes before the refresh, so the first hooks
  // already see the object in its place.
  object.Join(std::move(tree), parent, &ActiveScene());
  object.RefreshActivity();
  return object;
}

void SceneManager::KeepAlive(SceneObject& object) {
  if (object.destroyed) return;
  // First made a root where it is, which keeps its position in the world; then it moves over to
  // slot 0.
  if (object.parent != nullptr) object.SetParent(nullptr);
  object.Join(object.Leave(), nullptr, scenes.front().get());
  object.RefreshActivity();
}

SceneObject* SceneManager::FindObject(std::string_view name) const {
  for (const auto& scene : scenes) {
    for (const auto& root : scene->roots) {
      if (SceneObject* const found = root->FindActive(name)) return found;
    }
  }
  return nullptr;
}

void SceneManager::TellAll(void (Component::*hook)()) {
  // Collected as Refs before the first hook runs, since hooks may destroy or add components. Added
  // ones aren't told in this round, and those that were destroyed or halted are skipped.
  std::vector<Ref<Component>> everyone;
  for (const auto& scene : scenes) {
    for (const auto& root : scene->roots) {
      for (Component* const component : root->FindAllInChildren<Component>())
        everyone.emplace_back(component);
    }
  }
  for (const Ref<Component>& component : everyone) {
    if (component && component->IsRunning()) Guarded(&component->Object(), [&] { ((*component).*hook)(); });
  }
}

// ---- destruction ----

void SceneManager::RemoveDestroyed() {
  // Hooks may doom more; that goes in the same frame.
  for (std::size_t i = 0; i < doomed.size(); ++i) {
    // A copy, because a hook that dooms more can reallocate the vector. An object doomed twice is
    // skipped the second time: its Ref is already false.
    const Doomed next = doomed[i];
    if (next.object) Remove(*next.object);
    if (next.component) Remove(*next.component);
  }
  doomed.clear();
  const std::vector<std::unique_ptr<Tracked>> gone = std::move(remains);
}

void SceneManager::Remove(SceneObject& object) {
  if (object.destroyed) return;
  // Marking comes first, so a nested Remove returns at once and nothing in the tree starts again.
  // Refs end only after the disable and destroy hooks, which can therefore still use them. The
  // scene is cleared last because Leave needs it to find the list that holds a root.
  object.MarkDestroyed();
  object.RefreshActivity();
  object.TellDestroyed();
  object.VanishAll();
  remains.push_back(object.Leave());
  object.scene = nullptr;
}

void SceneManager::Remove(Component& component) {
  if (component.destroyed) return;
  component.destroyed = true;
  SceneObject& object = component.Object();
  object.Halt(component);
  object.TellDestroyed(component);
  component.Vanish();
  // Looked up only now, since the hooks above may have shifted the list.
  const auto place = std::find_if(object.components.begin(), object.components.end(),
                                  [&](const auto& one) { return one.get() == &component; });
  remains.push_back(std::move(*place));
  object.components.erase(place);
}

}  // namespace Engine
