#pragma once

#include <memory>

#include "game_data/analytics/analytics_sdk.h"
#include "game_data/analytics/platform_dependent_service.h"

namespace Engine {
class InjectionBinder;
}

// Whether events reach the platform's analytics.
class AnalyticsAvailability {
 public:
  explicit AnalyticsAvailability(bool available) : isAvailable(available) {}

  bool IsAvailable() const { return isAvailable; }

 private:
  bool isAvailable;
};

// Brings up the Metrics, for all contexts. The entry context gets the AnalyticsAvailability.
class MetricsPlatformDependentService final : public PlatformDependentService {
 public:
  explicit MetricsPlatformDependentService(
      std::shared_ptr<Engine::InjectionBinder> entryBinder,
      std::shared_ptr<AnalyticsSdk> analytics = std::make_shared<DesktopAnalytics>())
      : binder(std::move(entryBinder)), sdk(std::move(analytics)) {}

  Engine::Promise<> InitForEditor() override;
  Engine::Promise<> InitForAndroidOrIos() override;

 private:
  std::shared_ptr<Engine::InjectionBinder> binder;
  std::shared_ptr<AnalyticsSdk> sdk;
};
