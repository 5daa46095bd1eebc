/*
 * Loads resources as promises, over frames or within the call, and shares them by path. LoadShared
 * first searches the promises of all contexts, and only when none fits does it load and file the
 * new promise under its own context. Clearing a context drops what was filed there.
 */
#include "foundation/loading/resource_loader_promise.h"

#include "engine/core/per_application.h"
#include "engine/tasks/task_runner.h"
#include "foundation/collections/zevo_tuple.h"

namespace ResourceLoaderPromise {
namespace {

using Entry = ZevoTuple<std::string, Engine::Promise<Object>>;
const Engine::PerApplication<std::map<Utils::Context, std::vector<Entry>>> cache;

Object Existing(const Object& object, const std::string& path) {
  if (object == nullptr)
    throw Engine::Exception(fmt::format("Resource with path '{0}' does not exist", path));
  return object;
}

Engine::Task WaitForDoneThenResolve(std::shared_ptr<Engine::ResourceRequest> request,
                                    Engine::Promise<> done) {
  while (!request->IsDone()) co_await Engine::NextFrame();
  done.Resolve();
}

Engine::Promise<Object> LoadAsync(const std::string& path) {
  const auto request = Engine::Resources::Current().LoadAsync(path);
  const Engine::Promise<> done;
  Engine::TaskRunner::Shared().Start(WaitForDoneThenResolve(request, done));
  // Captures by value, since this runs after LoadAsync has returned; the request must live on to
  // give its result.
  return done.Then([request, path] { return Existing(request->Result(), path); });
}

Engine::Promise<Object> LoadInstantly(const std::string& path) {
  return Engine::Promise<>::Resolved().Then(
      [&path] { return Existing(Engine::Resources::Current().Load(path), path); });
}

}  // namespace

Engine::Promise<Object> Load(const std::string& path, ResourceLoadMode mode) {
  switch (mode) {
    case ResourceLoadMode::Async:
      return LoadAsync(path);
    case ResourceLoadMode::Instantly:
      return LoadInstantly(path);
  }
  // Reached only when mode is a number outside the enum.
  throw Engine::Exception(fmt::format("Undifined: {}", static_cast<int>(mode)));
}

Engine::Promise<Object> LoadShared(const std::string& path, Utils::Context context, ResourceLoadMode mode) {
  // Reported through the promise rather than thrown, and before the cache is touched.
  if (path.empty()) {
    return Engine::Promise<Object>::Rejected(
        std::make_exception_ptr(Engine::Exception("Path is null or empty")));
  }
  if (const auto cached = FindInCache(path)) return *cached;
  // Filed while possibly still loading, so a second request for the path joins this load. A
  // rejected promise is kept as well and handed out until its context is cleared.
  const Engine::Promise<Object> load = Load(path, mode);
  (*cache)[context].push_back({path, load});
  return load;
}

std::optional<Engine::Promise<Object>> FindInCache(const std::string& path) {
  for (const auto& [context, entries] : *cache) {
    for (const auto& [cachedPath, load] : entries) {
      // The mode isn't compared: a request for Instantly may get the promise of an Async load that
      // is still waiting.
      if (cachedPath == path) return load;
    }
  }
  return std::nullopt;
}

// A path is filed only under the context that first asked for it, so clearing that one makes the
// next LoadShared load it anew, even for another context.
void ClearCache(Utils::Context context) { cache->erase(context); }

void ClearAllCache() { cache->clear(); }

// Resource is polymorphic, so typeid(found) names the object's actual class in the message.
void FailWrongType(const std::string& path, const Engine::Resource& found, const std::type_info& wanted) {
  throw Engine::InvalidCastException(fmt::format(
      "Resource '{}' is a {}, not a {}", path, Engine::DebugName(typeid(found)), Engine::DebugName(wanted)));
}

}  // namespace ResourceLoaderPromise
