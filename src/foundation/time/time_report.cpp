/*
 * Keeps operations in a map under their ids, where a parent lists the ids of its children.
 * Stopping one walks down that tree. The report shares the map instead of copying it, so Print
 * reads the stopwatches as they are when it is called.
 */
#include "foundation/time/time_report.h"

#include "foundation/dlog.h"
#include "foundation/text/number_format.h"

TimeReport::Tracker TimeReport::Start(std::string name) {
  // Nothing is ever erased from the map, so its size plus one is a free id; the first is 1.
  const int id = static_cast<int>(operations->size()) + 1;
  // The name is copied here, as the tracker takes the original on the next line.
  operations->emplace(id, Operation{name, {}, {}});
  return {id, std::move(name)};
}

TimeReport::Tracker TimeReport::StartSubOperation(const Tracker& main, std::string subOperationName) {
  Tracker tracker = Start(std::move(subOperationName));
  operations->at(main.id).subOperations.push_back(tracker.id);
  return tracker;
}

TimeReport::FullReport TimeReport::Stop(const Tracker& tracker) {
  StopAll(operations->at(tracker.id));
  return {operations, tracker.id};
}

void TimeReport::StopAll(Operation& operation) {
  operation.stopwatch.Stop();
  for (const int id : operation.subOperations) StopAll(operations->at(id));
}

void TimeReport::FullReport::Print() const { DLog::Log("Time report for " + Entry(root, 0, 0)); }

// With its share of the total, which is 0 where there is nothing to share.
std::string TimeReport::FullReport::Entry(int id, int level, std::int64_t total) const {
  const Operation& operation = operations->at(id);
  const std::int64_t elapsed = operation.stopwatch.ElapsedMilliseconds();
  std::string text = fmt::format("{}'{}': {} millis", std::string(level, '\t'), operation.name, elapsed);
  if (total != 0) {
    // The total is the parent's time: 50 millis within 200 are 25 percent. The root is given 0 and
    // shows no share.
    const float percent = static_cast<float>(elapsed) * 100 / static_cast<float>(total);
    text += fmt::format(" ({}%)", NumberFormat::RoundedShort(percent, 2));
  }
  text += '\n';
  for (const int subOperation : operation.subOperations) text += Entry(subOperation, level + 1, elapsed);
  return text;
}
