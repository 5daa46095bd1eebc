#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/wall_clock.h"

// Measures operations within operations, and logs how long each took.
class TimeReport {
 public:
  struct Tracker {
    int id;
    std::string name;
  };

  class FullReport;

  Tracker Start(std::string name);
  Tracker StartSubOperation(const Tracker& main, std::string subOperationName);

  // Stops all below it too. What is started there afterwards still shows in the report, as it runs.
  FullReport Stop(const Tracker& tracker);

 private:
  struct Operation {
    std::string name;
    Engine::Stopwatch stopwatch;
    std::vector<int> subOperations;
  };
  using Operations = std::map<int, Operation>;

  void StopAll(Operation& operation);

  std::shared_ptr<Operations> operations = std::make_shared<Operations>();
};

class TimeReport::FullReport {
 public:
  void Print() const;

 private:
  friend class TimeReport;

  FullReport(std::shared_ptr<const Operations> all, int rootId) : operations(std::move(all)), root(rootId) {}
  std::string Entry(int id, int level, std::int64_t total) const;

  std::shared_ptr<const Operations> operations;
  int root;
};
