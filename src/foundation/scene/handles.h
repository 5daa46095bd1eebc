#pragma once

#include <deque>
#include <glm/glm.hpp>
#include <string>

#include "engine/core/per_application.h"
#include "engine/scene/component.h"

// Marks for debugging: places and texts, kept as long as the application runs. Nothing draws them.
class Handles final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Handles";

  struct PositionHandle {
    glm::vec2 position;
  };
  struct Label {
    std::string text;
    glm::vec2 position;
  };

  // Made on an object of its own when there is none.
  static Handles& Instance();

  static PositionHandle& AddPositionHandle(const glm::vec2& position);
  static Label& AddLabel(std::string text, const glm::vec2& position);

  static inline const Engine::PerApplication<std::deque<PositionHandle>> positionHandles;
  static inline const Engine::PerApplication<std::deque<Label>> labels;
};
