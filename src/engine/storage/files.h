#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace Engine {

// A failure names the file and the system's reason.
std::string ReadFile(const std::filesystem::path& path);

// Writes a whole file, and the folders that it needs. At every moment, a loss of power included, the path
// holds either the old content or the new. Which of them a loss of power leaves is certain only some seconds
// later: to wait for that too would double the time that the frame stands still.
void ReplaceFile(const std::filesystem::path& path, std::string_view content);

// Makes room for a new file where a broken one lies. That is now "<path>.broken": somebody may still find in
// it what is missing elsewhere.
void SetAside(const std::filesystem::path& path);

}  // namespace Engine
