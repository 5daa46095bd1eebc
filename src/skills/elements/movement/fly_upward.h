#pragma once

#include "engine/scene/ref.h"

namespace Skills {

class Character;

// Brings a character up to a height in a given time, evenly.
class FlyUpward {
 public:
  FlyUpward(Character& character, float duration, float originalY);

  void AdjustDelayFly(float value) { delayFly = value; }  // seconds before it sets out
  void Update(float dt);
  bool IsFinish() const;

 private:
  Engine::Ref<Character> character;
  float originalY;
  float speed;
  float delayFly = 0;
  float elapsed = 0;
};

}  // namespace Skills
