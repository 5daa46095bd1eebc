#pragma once

namespace Engine {
class CommandBinder;
class InjectionBinder;
}  // namespace Engine

// What becomes of a run that is over, and what interrupts one.
namespace OutcomeBindingConfig {

void MapBindings(Engine::InjectionBinder& injectionBinder, Engine::CommandBinder& commandBinder);

}  // namespace OutcomeBindingConfig
