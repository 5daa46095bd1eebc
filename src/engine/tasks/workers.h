#pragma once

#include <condition_variable>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace Engine {

// Threads that help the one that owns them. They sleep while there is nothing to do.
class Workers {
 public:
  explicit Workers(int helpers);

  // What is done for each part, by which of the workers: 0 is the caller, the helpers count from 1. It can't
  // fail.
  using Work = std::function<void(int part, int worker)>;
  // Does as many parts, side by side and in any order, and returns when all are done.
  void ForEach(int count, const Work& newWork);

 private:
  void Help(const std::stop_token& stop, int worker);
  void TakeParts(std::unique_lock<std::mutex>& lock, int worker);

  std::mutex mutex;  // guards what follows
  std::condition_variable_any hasParts;
  std::condition_variable_any isDone;
  const Work* work = nullptr;
  int next = 0;  // the parts that nobody has taken yet
  int end = 0;
  int busy = 0;  // how many are being done

  std::vector<std::jthread> threads;  // the last member: they end before what they use
};

}  // namespace Engine
