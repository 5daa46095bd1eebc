#pragma once

#include "app_shell/entry/abs_binding_config.h"

// The world map and what it opens.
class WorldMapBindingConfig final : public AbsBindingConfig {
 public:
  void MapBindings(Engine::InjectionBinder& injectionBinder, Engine::CommandBinder& commandBinder,
                   Engine::MediationBinder& mediationBinder) const override;
};
