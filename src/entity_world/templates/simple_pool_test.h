#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Put in a scene, it tries the pool when the scene starts, and logs a line for each expectation that holds.
class SimplePoolTest final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "SimplePoolTest";

  void OnStarted() override;
};
