/*
 * Encodes pixels as a PNG file in memory, in two passes of the same call, and throws when either
 * fails.
 */
#include "engine/rendering/picture_file.h"

#include <png.h>

#include "engine/core/exception.h"

namespace Engine {

std::string PictureFile(const std::vector<std::uint32_t>& pixels, int width) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(width);
  // The rows follow from the count: 12 pixels at a width of 4 make 3.
  image.height = static_cast<png_uint_32>(pixels.size()) / image.width;
  image.format = PNG_FORMAT_BGRA;  // as bytes

  // First it only tells the size.
  png_alloc_size_t size = 0;
  std::string content;
  const auto write = [&](char* memory) {
    if (png_image_write_to_memory(&image, memory, &size, 0, pixels.data(), 0, nullptr) == 0) {
      throw ArgumentException(fmt::format("The picture can't be written: {}", image.message));
    }
  };
  write(nullptr);
  // The second pass writes into this memory, so it has to be as large as the first one said.
  content.resize(size);
  write(content.data());
  return content;
}

}  // namespace Engine
