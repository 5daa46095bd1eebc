/*
 * Starts the game from the command line and turns its outcome into the exit code: 0 when it ran
 * well or only listed the options, 1 when the game failed, 2 when the options can't be read. Play
 * sets up the application, the log, the screen's size and the window in this order, and lets the
 * shortcuts run before the counted frames begin.
 */
#include <cstdio>

#include "app_shell/start_game.h"
#include "engine/rendering/paint_screen.h"
#include "engine/rendering/picture_file.h"
#include "engine/storage/files.h"
#include "foundation/utils.h"
#include "host/host.h"
#include "host/open_address.h"
#include "host/shortcuts.h"
#include "host/window.h"

namespace {

constexpr std::string_view USAGE =
    "  --frames N    end after N frames\n"
    "  --fast        don't wait between frames\n"
    "  --headless    open no window\n"
    "  --size WxH    how large the screen is, in pixels\n"
    "  --screenshot FILE   write a picture of the last frame (PNG)\n"
    "  --at N        end after N frames, without a window and without waiting\n"
    "  --tester      with the testers' tools\n"
    "  --scene NAME  go on from the title to that scene, for developers\n"
    "  --tap NAME    tap on that button before, once it is there (can be repeated)\n"
    "  --data DIR    where saves and preferences are kept\n"
    "  --assets DIR  what the game reads\n"
    "  --help        list these options\n";

int Play(const Host::Options& options) {
  Engine::Application application(options.folders);
  Host::PrintConsole();
  *Utils::isTester = options.isTester;
  // Set before the window opens, because Window::Open takes its size from the screen.
  Engine::Screen::Current().width = static_cast<float>(options.screenSize.x);
  Engine::Screen::Current().height = static_cast<float>(options.screenSize.y);
  // Declared after the application and therefore destroyed before it. It is null when no window is
  // wanted or none can be opened, and the run goes on in both cases.
  const std::unique_ptr<Host::Window> window = options.isHeadless ? nullptr : Host::Window::Open();
  if (window != nullptr) Engine::Device::Current().openAddress.Subscribe(Host::OpenAddress);
  if (window == nullptr && !options.isHeadless) {
    Engine::Console::Current().Info("There is no display: the game runs without a window.");
  }
  try {
    StartGame();
    if (!options.scene.empty()) Host::GoOnFromTitle(application, options.scene);
    // The frames that the shortcuts run aren't counted by --frames.
    for (const std::string& button : options.taps) Host::TapOn(application, button);
    Host::RunFrames(application, options, window.get());
    if (!options.screenshot.empty()) {
      // Painted onto a canvas of its own, so that a run without a window gives a picture too.
      Engine::Canvas canvas;
      Engine::PaintScreen(canvas);
      Engine::ReplaceFile(options.screenshot, Engine::PictureFile(canvas.Pixels(), canvas.Width()));
    }
  } catch (...) {
    Engine::Console::Current().ReportException(std::current_exception());
    return 1;
  }
  // With a window the loop outlives a failure, so the exit code has to ask for it here.
  return application.HasFailed() ? 1 : 0;
}

}  // namespace

int main(int count, char** arguments) {
  Host::Options options;
  try {
    options = Host::ReadOptions({arguments + 1, arguments + count});
  } catch (const Engine::ArgumentException& failure) {
    fmt::print(stderr, "{}\n{}", failure.Message(), USAGE);
    return 2;
  }
  if (options.asksForHelp) {
    fmt::print("{}", USAGE);
    return 0;
  }
  return Play(options);
}
