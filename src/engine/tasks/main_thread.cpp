/*
 * Brings work back from other threads: the closure given out holds only an id, which it adds to a
 * list under a lock, and Step runs the work stored under that id.
 */
#include "engine/tasks/main_thread.h"

#include <mutex>

#include "engine/core/guarded.h"

namespace Engine {

struct MainThread::Calls {
  void Add(int id) {
    const std::lock_guard lock(mutex);
    ids.push_back(id);
  }
  std::vector<int> Take() {
    const std::lock_guard lock(mutex);
    return std::exchange(ids, {});
  }

 private:
  std::mutex mutex;
  std::vector<int> ids;
};

MainThread::MainThread() : calls(std::make_shared<Calls>()) {}
MainThread::~MainThread() = default;

std::function<void()> MainThread::CallBack(std::function<void()> work) {
  awaited[++lastId] = std::move(work);
  return [calls = calls, id = lastId] { calls->Add(id); };
}

void MainThread::Step() {
  for (const int id : calls->Take()) {
    // Extracting takes the work out of the map before it runs, so an id that comes a second time
    // finds nothing.
    if (const auto called = awaited.extract(id)) Guarded(nullptr, called.mapped());
  }
}

}  // namespace Engine
