#pragma once

#include <memory>

#include "skills/framework/loopable.h"

namespace Skills {

struct BaseEvent;
struct CameraAction;
class Environment;

// Shakes the camera, fades the picture or slows the game down. All of them go on by themselves.
class CameraFx final : public ImmediatelyFinishedLoopable {
 public:
  CameraFx(const BaseEvent& ef, Environment& environment);

  void Start() override;  // fails for what takes more than that

 private:
  std::shared_ptr<const CameraAction> action;
  Environment& environment;
};

}  // namespace Skills
