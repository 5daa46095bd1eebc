/*
 * Converts a file's path between its forms: within the project, as a resource, and on disk below
 * the data folder.
 */
#include "foundation/loading/asset_file.h"

#include "engine/core/exception.h"
#include "engine/storage/data_folder.h"

namespace {

constexpr const char* ASSETS = "Assets";
constexpr const char* RESOURCES = "Resources";

}  // namespace

AssetFile::AssetFile(const std::string& path) : assetPath(path) {
  if (!path.starts_with("Assets/")) {
    throw Engine::ArgumentException("Invalid asset path. Proper path must be start with Assets/");
  }
}

std::string AssetFile::ShowResourcePath() const {
  std::filesystem::path resourcePath;
  for (const auto& folder : assetPath.parent_path()) {
    // Drops folders of these names wherever they stand, so "Assets/X/Resources/Y/c.ext" becomes
    // X/Y, to which the stem adds c.
    if (folder != ASSETS && folder != RESOURCES) resourcePath /= folder;
  }
  return resourcePath / assetPath.stem();
}

std::string AssetFile::ShowResourceName() const { return assetPath.stem(); }

std::string AssetFile::ShowExtension() const { return assetPath.extension(); }

std::filesystem::path AssetFile::ShowAbsolutePathOfParentFolder() const {
  std::filesystem::path absolute = Engine::DataFolder::Current().path;
  for (const auto& folder : assetPath.parent_path()) {
    // The data folder takes the place of "Assets", while "Resources" stays, as it is a real folder
    // below it.
    if (folder != ASSETS) absolute /= folder;
  }
  return absolute;
}

void ResourcesFile::CreateContainerFolder() {
  // IsFileExisted looks at this path, so it has to be set first. Only the folders are created, not
  // the file; those already there do no harm.
  absolutePathToFile = Engine::DataFolder::Current().path / RESOURCES / relativePathToFile;
  std::filesystem::create_directories(absolutePathToFile.parent_path());
}

std::string ResourcesFile::ShowAssetsPath() const {
  return fmt::format("{}/{}/{}", ASSETS, RESOURCES, relativePathToFile);
}

bool ResourcesFile::IsFileExisted() const { return std::filesystem::is_regular_file(absolutePathToFile); }
