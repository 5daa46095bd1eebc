#pragma once

namespace Engine {
class CommandBinder;
class InjectionBinder;
class MediationBinder;
}  // namespace Engine

// The signals, commands and mediators that every scene's context has, each its own.
namespace CrossContextBindingConfig {

void MapBindings(Engine::InjectionBinder& injectionBinder, Engine::CommandBinder& commandBinder,
                 Engine::MediationBinder& mediationBinder);

}  // namespace CrossContextBindingConfig
