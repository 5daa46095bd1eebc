#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Engine {

// A picture as the content of a PNG file. The pixels are those of a canvas, row by row; here they may be
// transparent.
std::string PictureFile(const std::vector<std::uint32_t>& pixels, int width);

}  // namespace Engine
