/*
 * Writes a canvas to a PNG file through libpng's simplified interface, and throws with libpng's
 * message when that fails.
 */
#include "host/picture_file.h"

#include <png.h>

#include "engine/core/exception.h"

namespace Host {

void SavePicture(const Engine::Canvas& canvas, const std::filesystem::path& file) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(canvas.Width());
  image.height = static_cast<png_uint_32>(canvas.Height());
  image.format = PNG_FORMAT_BGRA;  // as bytes
  // The stride of 0 tells libpng that the rows follow one another without gaps.
  if (png_image_write_to_file(&image, file.c_str(), 0, canvas.Pixels().data(), 0, nullptr) == 0) {
    throw Engine::ArgumentException(fmt::format("'{}' can't be written: {}", file.string(), image.message));
  }
}

}  // namespace Host
