#pragma once

#include "app_shell/entry/entry_context.h"
#include "engine/context/command.h"
#include "engine/tasks/promise.h"

// Loads the game's rules and brings up the platform's services. The commands after it wait for that, and the
// title scene waits for them.
class StartEntrySystemCommand final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

  void GoToNextScene() const { GoToSplashScene(); }
  void GoToSplashScene() const;
  void GoToHubScene() const;  // for developers

 private:
  Engine::Promise<> LoadConfigs() const;
  Engine::Promise<> InitServices() const;

  std::shared_ptr<Engine::InjectionBinder> injectionBinder;
  std::shared_ptr<EntryContext> entryContext;
};
