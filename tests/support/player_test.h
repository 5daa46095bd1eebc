#pragma once

#include "support/application_test.h"
#include "support/running_game.h"

// A player in front of the shipped game.
class PlayerTest : public ApplicationTest {
 protected:
  enum class Game { Shipped, Copied };  // the files of a copy can be broken
  explicit PlayerTest(Game game = Game::Shipped);

  // Starts the game and waits for the title.
  void Launch();
  // From the title into the main scene, until it can be seen. A new hero gets the name that is proposed.
  void EnterMainScene(std::string_view button);

  // Also waits until the game has answered.
  void TapOn(const Engine::SceneObject& button);
  void TapOn(std::string_view name);
  void TapOn(std::string_view screen, std::string_view name);  // where others have one of that name
  void PressBack();                                            // the device's key

  void ExpectSoundLayout();  // of what is shown, on phones of all shapes
};
