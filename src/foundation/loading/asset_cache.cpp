/*
 * Loads resources by path, either through a map kept for the application or directly.
 */
#include "foundation/loading/asset_cache.h"

#include "engine/core/per_application.h"

namespace Utils {
namespace {

const Engine::PerApplication<std::unordered_map<std::string, std::shared_ptr<Engine::Resource>>> cacheAssets;

}  // namespace

std::shared_ptr<Engine::Resource> LoadAnyAssetWithCache(const std::string& path) {
  // A failed load leaves an empty entry here, so the next call for that path tries again.
  std::shared_ptr<Engine::Resource>& asset = (*cacheAssets)[path];
  if (asset == nullptr) asset = Engine::Resources::Current().Load(path);
  return asset;
}

std::shared_ptr<Engine::Template> Load(const std::string& path) {
  return Engine::Resources::Current().Load<Engine::Template>(path);
}

}  // namespace Utils
