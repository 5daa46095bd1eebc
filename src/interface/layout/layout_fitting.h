#pragma once

#include "engine/scene/component.h"

// A component that fits its object to the device or to the text styles when the layout is made.
class LayoutFitting : public Engine::Component {
 public:
  // Again, for what has changed since.
  virtual void ExecuteScale() = 0;
};
