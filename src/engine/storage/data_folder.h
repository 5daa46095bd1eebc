#pragma once

#include <filesystem>

#include "engine/core/application_part.h"

namespace Engine {

// Where the game keeps what has to survive its end. The folder may not exist yet: ReplaceFile makes it.
class DataFolder : public ApplicationPart<DataFolder> {
 public:
  explicit DataFolder(std::filesystem::path folder) : path(std::move(folder)) {}

  const std::filesystem::path path;
};

}  // namespace Engine
