/*
 * Creates the Metrics with a fitting receiver and binds them for all contexts. In the editor this
 * happens at once, with events going to the log; on a device it waits until the SDK has checked
 * its dependencies.
 */
#include "game_data/analytics/metrics_platform_dependent_service.h"

#include "engine/context/injection_binder.h"
#include "engine/tasks/main_thread.h"

namespace {

class AnalyticsReceiver final : public Receiver {
 public:
  explicit AnalyticsReceiver(std::shared_ptr<AnalyticsSdk> analytics) : sdk(std::move(analytics)) {}

  void Obtain(const Metrics::Metric& metric) override { sdk->LogEvent(metric); }

 private:
  std::shared_ptr<AnalyticsSdk> sdk;
};

void BindMetrics(Engine::InjectionBinder& binder, bool isAvailable, std::shared_ptr<Receiver> receiver) {
  binder.Bind(AnalyticsAvailability(isAvailable));
  const auto metrics = std::make_shared<Metrics>();
  metrics->AddReceiver(std::move(receiver));
  Engine::InjectionBinder::CrossContext().Bind(metrics);
}

}  // namespace

Engine::Promise<> MetricsPlatformDependentService::InitForEditor() {
  BindMetrics(*binder, false, std::make_shared<ConsoleLogReceiver>());
  return Engine::Promise<>::Resolved();
}

Engine::Promise<> MetricsPlatformDependentService::InitForAndroidOrIos() {
  const Engine::Promise<> ready;
  // The check may answer on any thread, hence the way through MainThread. The callback holds its
  // own copies of the binder, the SDK and the promise, so it doesn't need this service to be
  // alive.
  sdk->CheckDependencies(Engine::MainThread::Current().CallBack([binder = binder, sdk = sdk, ready] {
    const bool isAvailable = sdk->HasDependencies();
    // Without the dependencies the receiver is null, which AddReceiver skips: the Metrics are
    // bound all the same, and their events go nowhere.
    BindMetrics(*binder, isAvailable, isAvailable ? std::make_shared<AnalyticsReceiver>(sdk) : nullptr);
    ready.Resolve();
  }));
  return ready;
}
