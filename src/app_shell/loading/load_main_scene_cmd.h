/*
 * Pairs a signal without arguments with the command that sends the player to the main scene
 * through the shared SceneLoader.
 */
#pragma once

#include "app_shell/loading/scene_loader.h"
#include "engine/context/command.h"
#include "engine/context/signal.h"

// Leaves the scene for the main one.
class LoadMainSceneSignal : public Engine::Signal<> {};

class LoadMainSceneCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override { inject(sceneLoader); }
  void Execute() override;

 private:
  std::shared_ptr<SceneLoader> sceneLoader;
};
