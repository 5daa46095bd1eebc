#pragma once

#include "engine/ui/controls/button.h"

// A component that developers put into a scene by hand, with a button in an upper corner of the screen.
class DeveloperScript : public Engine::Component {
 public:
  void OnStarted() override;
  void OnDestroyed() override;

 protected:
  enum class Corner { Left, Right };
  DeveloperScript(std::string buttonText, Corner buttonCorner)
      : text(std::move(buttonText)), corner(buttonCorner) {}

  virtual void OnButton() = 0;

 private:
  const std::string text;
  const Corner corner;
  Engine::Ref<Engine::Button> button;
};
