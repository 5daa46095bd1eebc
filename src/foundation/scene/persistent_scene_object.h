#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Makes its object outlive the scene.
class PersistentSceneObject final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "PersistentSceneObject";

  void OnCreated() override;
};
