#pragma once

namespace Engine {
class CommandBinder;
class InjectionBinder;
class MediationBinder;
}  // namespace Engine

// The part of a context's bindings that belongs to one area of the game.
class AbsBindingConfig {
 public:
  virtual ~AbsBindingConfig() = default;
  virtual void MapBindings(Engine::InjectionBinder& injectionBinder, Engine::CommandBinder& commandBinder,
                           Engine::MediationBinder& mediationBinder) const = 0;
};
