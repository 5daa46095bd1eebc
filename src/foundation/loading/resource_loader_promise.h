#pragma once

#include <optional>
#include <string>

#include "engine/resources/resources.h"
#include "engine/tasks/promise.h"

namespace Utils {

// What a resource is kept for.
enum class Context { Dungeon, OutOfDungeon, Editor };

}  // namespace Utils

enum class ResourceLoadMode {
  Async,     // over frames
  Instantly  // inside the call, unless the path is already being loaded over frames
};

// Loads resources by path and keeps them. A path is loaded once, whoever asks and as whatever type; all who
// ask share that load, a failed one too, until its context is cleared.
namespace ResourceLoaderPromise {

using Object = std::shared_ptr<Engine::Resource>;

// Rejected when there is no such resource or it isn't a T. The context counts only for the first who asks.
template <class T>
Engine::Promise<std::shared_ptr<T>> Load(const std::string& path, Utils::Context context,
                                         ResourceLoadMode mode);

// A load of its own, which isn't kept.
Engine::Promise<Object> Load(const std::string& path, ResourceLoadMode mode);

std::optional<Engine::Promise<Object>> FindInCache(const std::string& path);
void ClearCache(Utils::Context context);
void ClearAllCache();

// What Load<T> is made of.
Engine::Promise<Object> LoadShared(const std::string& path, Utils::Context context, ResourceLoadMode mode);
[[noreturn]] void FailWrongType(const std::string& path, const Engine::Resource& found,
                                const std::type_info& wanted);

template <class T>
Engine::Promise<std::shared_ptr<T>> Load(const std::string& path, Utils::Context context,
                                         ResourceLoadMode mode) {
  return LoadShared(path, context, mode).Then([path](const Object& object) {
    std::shared_ptr<T> wanted = std::dynamic_pointer_cast<T>(object);
    if (wanted == nullptr) FailWrongType(path, *object, typeid(T));
    return wanted;
  });
}

}  // namespace ResourceLoaderPromise
