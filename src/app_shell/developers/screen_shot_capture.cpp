/*
 * Takes a picture with a transparent background by drawing the camera's view twice, on black and
 * on white. TakeHiResShot compares the two pixel by pixel to recover colour and alpha, then writes
 * a PNG with the frame's number in its name.
 */
#include "app_shell/developers/screen_shot_capture.h"

#include "engine/camera/camera.h"
#include "engine/core/clock.h"
#include "engine/rendering/paint_screen.h"
#include "engine/rendering/picture_file.h"
#include "engine/scene/field_list.h"
#include "engine/storage/data_folder.h"
#include "engine/storage/files.h"
#include "engine/ui/screen.h"
#include "foundation/dlog.h"

namespace {

// The screen has another size while this lives.
class ScreenOfSize {
 public:
  explicit ScreenOfSize(const glm::vec2& size) { Resize(size); }
  // Runs on each way out of the scope, also when the drawing throws.
  ~ScreenOfSize() { Resize(before); }

 private:
  static void Resize(const glm::vec2& size) {
    Engine::Screen::Current().width = size.x;
    Engine::Screen::Current().height = size.y;
  }

  // Initialised before the constructor's body, so it still gets the size from before Resize.
  const glm::vec2 before{Engine::Screen::Current().width, Engine::Screen::Current().height};
};

// The shift binds tighter than the &: 0xFF804020 with shift 8 gives 0x40.
int Part(std::uint32_t pixel, int shift) { return static_cast<int>(pixel >> shift & 0xFF); }

// The more a pixel differs between the two backgrounds, the more of them shines through.
std::uint32_t WithoutBackground(std::uint32_t onBlack, std::uint32_t onWhite) {
  constexpr int ALPHA = 24, RED = 16, GREEN = 8, BLUE = 0;
  // One channel is enough, since black and white differ equally in all three. Red 100 on both is
  // solid, 255; red 50 and 178 gives 127; an untouched pixel has 0 and 255, which gives 0.
  const int alpha = 255 + Part(onBlack, RED) - Part(onWhite, RED);
  // Also keeps the division below from a zero alpha.
  if (alpha <= 0) return 0;
  std::uint32_t pixel = static_cast<std::uint32_t>(std::min(alpha, 255)) << ALPHA;
  for (const int shift : {RED, GREEN, BLUE}) {
    // On black a colour is darkened by its alpha, so it is scaled back: 50 at alpha 127 becomes 50
    // * 255 / 127 = 100. The cap keeps a larger result from spilling into the next channel.
    pixel |= static_cast<std::uint32_t>(std::min(Part(onBlack, shift) * 255 / alpha, 255)) << shift;
  }
  return pixel;
}

}  // namespace

void ScreenShotCapture::TakeHiResShot() const {
  const Engine::Canvas onBlack = Render(Engine::Color::BLACK);
  const Engine::Canvas onWhite = Render(Engine::Color::WHITE);
  std::vector<std::uint32_t> pixels = onBlack.Pixels();
  for (std::size_t i = 0; i < pixels.size(); ++i) {
    // Both pictures come from Render with the same size, so one index fits both.
    pixels[i] = WithoutBackground(pixels[i], onWhite.Pixels()[i]);
  }

  const std::filesystem::path file = Engine::DataFolder::Current().path / "screenshots" /
                                     fmt::format("{}_{}.png", name, Engine::Clock::Current().FrameCount());
  Engine::ReplaceFile(file, Engine::PictureFile(pixels, resWidth));
  DLog::Log(fmt::format("Took screenshot to: {}", file.string()));
  DLog::Log("All Job Done");
}

Engine::Canvas ScreenShotCapture::Render(const Engine::Color& background) const {
  const glm::vec2 size(resWidth, resHeight);
  // Has to live until the camera is painted; afterwards the screen gets its size back.
  const ScreenOfSize screen(size);
  Engine::Canvas canvas;
  canvas.Clear(resWidth, resHeight);
  // The background must be filled before the camera paints over it.
  canvas.Fill(std::array{glm::vec2(0), glm::vec2(size.x, 0), size, glm::vec2(0, size.y)}, background);
  Engine::PaintCamera(Object().Require<Engine::Camera>(), canvas);
  return canvas;
}

void ScreenShotCapture::Fields(Engine::FieldList& fields) {
  fields("resWidth", resWidth);
  fields("resHeight", resHeight);
  fields("name", name);
}
