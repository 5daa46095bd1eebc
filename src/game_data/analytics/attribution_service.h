#pragma once

#include <memory>
#include <string>

#include "game_data/analytics/platform_dependent_service.h"

// The platform's service that finds out what made a player install the game.
class AttributionSdk {
 public:
  virtual ~AttributionSdk() = default;

  virtual void Init(const std::string& developerKey, const std::string& applicationId) = 0;
  // Its answers go to the scene object of that name.
  virtual void Start(const std::string& developerKey, const std::string& callbackObject) = 0;
};

// A desktop has none: the log says that it would start.
class DesktopAttribution final : public AttributionSdk {
 public:
  void Init(const std::string& developerKey, const std::string& applicationId) override;
  void Start(const std::string& developerKey, const std::string& callbackObject) override;
};

// Starts the attribution with the keys in the resource "Config/Attribution". They belong to whoever publishes
// the game, and are empty until then.
class AttributionService final : public PlatformDependentService {
 public:
  explicit AttributionService(
      std::shared_ptr<AttributionSdk> attribution = std::make_shared<DesktopAttribution>())
      : sdk(std::move(attribution)) {}

  Engine::Promise<> InitForEditor() override { return Engine::Promise<>::Resolved(); }
  Engine::Promise<> InitForAndroidOrIos() override;

 private:
  std::shared_ptr<AttributionSdk> sdk;
};
