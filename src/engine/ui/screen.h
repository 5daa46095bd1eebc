#pragma once

#include "engine/core/application_part.h"

namespace Engine {

// The device's screen in pixels. The host sets it; until then it is a phone's, held sideways.
class Screen : public ApplicationPart<Screen> {
 public:
  float width = 1280;
  float height = 720;

  float Aspect() const { return width / height; }
};

}  // namespace Engine
