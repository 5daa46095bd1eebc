#pragma once

#include "app_shell/entry/abs_binding_config.h"

// The main menu, the hero's equipment, and what every scene has.
class MainSceneBindingConfig final : public AbsBindingConfig {
 public:
  void MapBindings(Engine::InjectionBinder& injectionBinder, Engine::CommandBinder& commandBinder,
                   Engine::MediationBinder& mediationBinder) const override;
};
