#pragma once

#include "app_shell/developers/developer_script.h"
#include "engine/rendering/canvas.h"

// Put beside a camera, it takes pictures of what that one shows, with nothing behind it. They lie in the
// folder "screenshots" of the game's data.
class ScreenShotCapture final : public DeveloperScript {
 public:
  static constexpr std::string_view TypeName = "ScreenShotCapture";

  ScreenShotCapture() : DeveloperScript("Capture", Corner::Right) {}

  void TakeHiResShot() const;

  void Fields(Engine::FieldList& fields) override;

 private:
  void OnButton() override { TakeHiResShot(); }
  Engine::Canvas Render(const Engine::Color& background) const;

  int resWidth = 512;
  int resHeight = 512;
  std::string name = "name";  // of the files, before the frame's number
};
