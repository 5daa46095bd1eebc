/*
 * Gathers an event's name and its entries, one to a line, and logs them as a single message.
 */
#include "game_data/analytics/console_log_receiver.h"

#include "foundation/dlog.h"

void ConsoleLogReceiver::Obtain(const Metrics::Metric& metric) {
  std::string text = fmt::format("Event: {}\n", metric.first);
  for (const auto& [name, value] : metric.second.Entries()) {
    text += name + " : ";
    text += std::visit([](const auto& known) { return fmt::format("{}\n", known); }, value);
  }
  DLog::Log(text);
}
