#pragma once

#include <cstdint>
#include <vector>

#include "engine/resources/resource_field.h"

namespace Engine {

// Pixels, out of a file (".png"). The rows run from the top; a pixel is 0xAARRGGBB, its colours already
// multiplied by its opacity, so that neighbours can be mixed.
class Picture final : public Resource {
 public:
  static std::shared_ptr<Picture> Read(const std::string& content);

  // From plain pixels, which aren't multiplied yet.
  Picture(int pictureWidth, int pictureHeight, std::vector<std::uint32_t> plainPixels);

  int Width() const { return width; }
  int Height() const { return height; }
  const std::vector<std::uint32_t>& Pixels() const { return pixels; }

 private:
  int width;
  int height;
  std::vector<std::uint32_t> pixels;
};

template <>
struct Mapping<std::shared_ptr<Picture>> : ResourceField<Picture> {};

}  // namespace Engine
