#pragma once

#include "game_data/analytics/metrics.h"

// Writes events to the log.
class ConsoleLogReceiver final : public Receiver {
 public:
  void Obtain(const Metrics::Metric& metric) override;
};
