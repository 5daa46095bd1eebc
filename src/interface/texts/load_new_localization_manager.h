#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Chooses the player's language when the first scene starts.
class LoadNewLocalizationManager final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "LoadNewLocalizationManager";

  void Load();

  void OnCreated() override;
};
