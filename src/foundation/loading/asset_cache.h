#pragma once

#include <memory>
#include <string>

#include "engine/resources/resources.h"
#include "engine/scene/template.h"

// Resources, loaded inside the call; none where nothing lies at the path.
namespace Utils {

std::shared_ptr<Engine::Resource> LoadAnyAssetWithCache(const std::string& path);

// Kept until the application ends. None also for a resource that is no T.
template <class T>
std::shared_ptr<T> LoadAssetWithCache(const std::string& path) {
  return std::dynamic_pointer_cast<T>(LoadAnyAssetWithCache(path));
}

// Not kept.
std::shared_ptr<Engine::Template> Load(const std::string& path);

}  // namespace Utils
