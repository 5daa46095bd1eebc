#pragma once

#include <functional>

#include "game_data/analytics/console_log_receiver.h"

// The platform's analytics, as far as the game uses them.
class AnalyticsSdk {
 public:
  virtual ~AnalyticsSdk() = default;

  // Finds out whether the device has what the analytics need, and then calls back, from any thread.
  virtual void CheckDependencies(std::function<void()> onChecked) = 0;
  virtual bool HasDependencies() const = 0;

  virtual void LogEvent(const Metrics::Metric& metric) = 0;
};

// A desktop has none: events go to the log.
class DesktopAnalytics final : public AnalyticsSdk {
 public:
  void CheckDependencies(std::function<void()> onChecked) override { onChecked(); }
  bool HasDependencies() const override { return true; }
  void LogEvent(const Metrics::Metric& metric) override { log.Obtain(metric); }

 private:
  ConsoleLogReceiver log;
};
