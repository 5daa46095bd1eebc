#pragma once

#include "engine/ui/controls/button.h"
#include "engine/ui/motion/tween.h"

// Lets the scale tween on a button's object, if there is one, show that the button is held.
inline void PlayTweenWhilePressed(Engine::Button& button) {
  button.press.Subscribe([tween = Engine::Ref(button.Object().Find<Engine::ScaleTween>())](bool isDown) {
    if (tween) tween->Play(isDown);
  });
}
