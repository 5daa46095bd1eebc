#pragma once

#include <functional>
#include <string_view>

#include "support/application_test.h"

// A player in front of the shipped game.
class PlayerTest : public ApplicationTest {
 protected:
  explicit PlayerTest(const std::filesystem::path& assetsFolder = ASSETS_FOLDER)
      : ApplicationTest(assetsFolder) {}

  // Starts the game and waits for the title.
  void Launch();
  // From the title into the main scene, until it can be seen. A new hero gets the name that is proposed.
  void EnterMainScene(std::string_view button);

  // What other threads do for the game takes real time.
  void WaitUntil(const std::function<bool()>& condition);

  void TapOn(std::string_view name);
  void TapOn(std::string_view screen, std::string_view name);  // where others have one of that name
  void PressBack();                                            // the device's key
  static bool IsShown(std::string_view name);
};
