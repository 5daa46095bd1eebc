/*
 * Decodes the bytes of a PNG file into 32-bit pixels and multiplies their colours by their opacity
 * as they enter the picture. A failure in either reading step ends in a FormatException with the
 * library's message.
 */
#include "engine/rendering/picture.h"

#include <png.h>

#include "engine/core/exception.h"

namespace Engine {
namespace {

// Half opaque red, 0x80FF0000, becomes 0x80800000: 255 * 128 / 255 is 128.
std::uint32_t Multiplied(std::uint32_t pixel) {
  const std::uint32_t opacity = pixel >> 24;
  std::uint32_t multiplied = opacity << 24;
  for (const int channel : {0, 8, 16}) multiplied |= (pixel >> channel & 0xFF) * opacity / 255 << channel;
  return multiplied;
}

}  // namespace

std::shared_ptr<Picture> Picture::Read(const std::string& content) {
  png_image file{};
  file.version = PNG_IMAGE_VERSION;
  if (png_image_begin_read_from_memory(&file, content.data(), content.size()) != 0) {
    // The bytes blue, green, red, alpha make up 0xAARRGGBB on a little-endian machine.
    file.format = PNG_FORMAT_BGRA;  // as bytes
    std::vector<std::uint32_t> plain(std::size_t{file.width} * file.height);
    if (png_image_finish_read(&file, nullptr, plain.data(), 0, nullptr) != 0) {
      return std::make_shared<Picture>(static_cast<int>(file.width), static_cast<int>(file.height),
                                       std::move(plain));
    }
  }
  throw FormatException(fmt::format("The picture is broken: {}", file.message));
}

Picture::Picture(int pictureWidth, int pictureHeight, std::vector<std::uint32_t> plainPixels)
    : width(pictureWidth), height(pictureHeight), pixels(std::move(plainPixels)) {
  for (std::uint32_t& pixel : pixels) pixel = Multiplied(pixel);
}

}  // namespace Engine
