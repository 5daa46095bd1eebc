#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/application.h"
#include "support/set_clock.h"

// The data that the game is shipped with.
extern const char* const ASSETS_FOLDER;

// A real application on folders of its own, stepped frame by frame. Its clock stands still and its dice fall
// alike each time, so that a test that fails can be repeated. What it logs is kept, and a warning or worse
// that the test doesn't take with TakeLog fails the test.
class ApplicationTest : public testing::Test {
 protected:
  // On an empty assets folder of its own, unless it is given another to read from.
  explicit ApplicationTest(const std::filesystem::path& assetsFolder = {});
  ~ApplicationTest() override;

  // Frames of 1/60 s unless said otherwise. A test that runs them forever is ended.
  void RunFrames(int count, double seconds = 1.0 / 60);

  // Runs frames until it holds. A wait in vain ends the test within seconds.
  void WaitUntil(const std::function<bool()>& condition);
  virtual std::string Obstacle() const { return "nothing known"; }  // for the message of a wait in vain

  // Ends the application and starts a new one on the same folders, as on the player's next launch.
  void Restart();
  void End() { app.reset(); }

  // Lines such as "error: text", since the last call.
  std::vector<std::string> TakeLog();
  std::string LastFailure() const;  // without its trace, or "none"

  // Puts a file under the assets folder; the path is the resource's, with the file's ending.
  void WriteAsset(const std::string& path, std::string_view content) const;

  const std::filesystem::path folder;
  const std::filesystem::path assets;
  const std::filesystem::path data = folder / "data";
  std::optional<Engine::Application> app;

 private:
  void Start();

  std::optional<SetClock> clock;
  std::vector<std::string> logged;
  int framesRun = 0;
};
