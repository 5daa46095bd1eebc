#pragma once

#include <filesystem>

#include "engine/rendering/canvas.h"

namespace Host {

// Writes a PNG.
void SavePicture(const Engine::Canvas& canvas, const std::filesystem::path& file);

}  // namespace Host
