/*
 * Shares numbered parts among the caller and the helper threads. Each takes the next number under
 * the mutex and does the part with the lock released.
 */
#include "engine/tasks/workers.h"

namespace Engine {

Workers::Workers(int helpers) {
  for (int worker = 1; worker <= helpers; ++worker) {
    threads.emplace_back([this, worker](const std::stop_token& stop) { Help(stop, worker); });
  }
}

void Workers::ForEach(int count, const Work& newWork) {
  std::unique_lock lock(mutex);
  work = &newWork;
  next = 0;
  end = count;
  hasParts.notify_all();
  TakeParts(lock, 0);
  // The caller's own TakeParts has left no part untaken, so once nobody is busy, all are done.
  isDone.wait(lock, [this] { return busy == 0; });
}

void Workers::Help(const std::stop_token& stop, int worker) {
  std::unique_lock lock(mutex);
  while (hasParts.wait(lock, stop, [this] { return next < end; })) {
    TakeParts(lock, worker);
    if (busy == 0) isDone.notify_one();
  }
}

void Workers::TakeParts(std::unique_lock<std::mutex>& lock, int worker) {
  while (next < end) {
    const int part = next++;
    ++busy;
    lock.unlock();
    (*work)(part, worker);
    lock.lock();
    --busy;
  }
}

}  // namespace Engine
