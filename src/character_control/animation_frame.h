#pragma once

namespace HeroStateMachines {

// The phases of an attack, in seconds.
struct AnimationFrame {
  float startupDuration = 0;
  float activeDuration = 0;
  float recoveryDuration = 0;
};

}  // namespace HeroStateMachines
