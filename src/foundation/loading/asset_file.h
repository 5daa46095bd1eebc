#pragma once

#include <filesystem>
#include <string>

// A file by its path in the project, such as "Assets/Resources/A/B/c.ext".
class AssetFile {
 public:
  // Fails for a path that doesn't begin with "Assets/".
  explicit AssetFile(const std::string& path);

  std::string ShowResourcePath() const;                          // A/B/c
  std::string ShowResourceName() const;                          // c
  std::string ShowExtension() const;                             // .ext
  std::filesystem::path ShowAbsolutePathOfParentFolder() const;  // <data folder>/Resources/A/B

 private:
  std::filesystem::path assetPath;
};

// A file below the resources folder, by its path there.
class ResourcesFile {
 public:
  explicit ResourcesFile(std::string path) : relativePathToFile(std::move(path)) {}

  void CreateContainerFolder();
  std::string ShowAssetsPath() const;
  bool IsFileExisted() const;  // false before CreateContainerFolder

 private:
  std::string relativePathToFile;
  std::filesystem::path absolutePathToFile;
};
