/*
 * Runs the asynchronous first step of startup. Configs and platform services start side by side,
 * and when all are ready the command releases the sequence and loads the splash scene.
 */
#include "app_shell/entry/start_entry_system_command.h"

#include "engine/scene/scene_manager.h"
#include "entity_world/battle_utils.h"
#include "foundation/loading/promise_scene_manager.h"
#include "game_data/analytics/attribution_service.h"
#include "game_data/analytics/metrics_platform_dependent_service.h"
#include "game_data/config/config_manager.h"

void StartEntrySystemCommand::Inject(Engine::Injector& inject) {
  inject(injectionBinder);
  inject(entryContext);
}

void StartEntrySystemCommand::Execute() {
  // Holds the command and the sequence while the promises are pending. On failure Release is not
  // called, so the later commands don't run.
  Retain();
  BattleUtils::InitSeed();
  const auto startGame = [this] {
    // Before the scene change, so that the sequence goes on first.
    Release();
    GoToNextScene();
  };
  // The command is gone once it is released, so it can't be the one that hears of a failure after that.
  const auto fail = [context = entryContext](const std::exception_ptr& cause) { context->FailStart(cause); };
  // Beginning with a resolved promise brings an exception thrown inside InitServices to the same
  // Catch as a rejected one.
  Engine::Promise<>::Resolved()
      .Then([this] { return InitServices(); })
      .Then(Engine::WhileAlive(this, startGame))
      .Catch(fail);
}

Engine::Promise<> StartEntrySystemCommand::InitServices() const {
  std::vector<Engine::Promise<>> starts{LoadConfigs()};
  const std::vector<std::shared_ptr<PlatformDependentService>> services{
      std::make_shared<MetricsPlatformDependentService>(injectionBinder),
      std::make_shared<AttributionService>()};
  for (const auto& service : services) starts.push_back(service->InitForAndroidOrIos());
  // One rejected start is enough to fail the whole.
  return Engine::All(starts);
}

Engine::Promise<> StartEntrySystemCommand::LoadConfigs() const {
  const auto configManager = std::make_shared<ConfigManager>();
  return configManager->Init(Utils::Context::Dungeon, ResourceLoadMode::Async).Then([configManager] {
    // Bound only once Init has succeeded, so nobody can inject a half-loaded config.
    Engine::InjectionBinder::CrossContext().Bind(configManager);
  });
}

void StartEntrySystemCommand::GoToSplashScene() const {
  Engine::SceneManager::Current().Load(PromiseSceneManager::SPLASH_SCENE);
}

void StartEntrySystemCommand::GoToHubScene() const {
  Engine::SceneManager::Current().Load(PromiseSceneManager::HUB);
}
