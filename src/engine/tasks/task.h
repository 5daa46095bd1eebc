#pragma once

#include <coroutine>
#include <functional>
#include <utility>

#include "engine/tasks/countdown.h"

namespace Engine {

class TaskScheduler;

// What a task waits for. It lies in the task's own frame, so waiting allocates nothing.
class Wait {
 public:
  bool await_ready() const { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> task) {
    task.promise().wait = this;
  }
  void await_resume() const {}

  // Asked once in each pass in which the task could go on, with the seconds that the pass stands for.
  virtual bool IsOver(double elapsed) = 0;

 protected:
  ~Wait() = default;
};

// Work that goes on over frames: a coroutine that a TaskRunner runs. Write it as a named function with its
// state in parameters by value. A task that was never started is simply dropped.
class Task {
 public:
  struct promise_type {
    Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() const { return {}; }
    std::suspend_always final_suspend() const noexcept { return {}; }
    void return_void() const {}
    void unhandled_exception() const { throw; }

    Wait* wait = nullptr;
  };

  Task(Task&& other) noexcept : frame(std::exchange(other.frame, nullptr)) {}
  Task& operator=(Task&& other) noexcept {
    std::swap(frame, other.frame);
    return *this;
  }
  ~Task() { Drop(); }

 private:
  friend class TaskScheduler;

  void Drop() {
    if (frame) std::exchange(frame, nullptr).destroy();
  }

  explicit Task(std::coroutine_handle<promise_type> coroutine) : frame(coroutine) {}

  std::coroutine_handle<promise_type> frame;
};

// The next pass, also while the time scale is 0.
class NextFrame final : public Wait {
 public:
  bool IsOver(double) override { return true; }
};

// Scaled time, in the fixed segment counted in its steps: a change of the scale applies to the rest of the
// wait, and while the task is paused or its object inactive the rest stands still. 0 or less is the next
// pass; infinity waits for ever.
class Seconds final : public Wait {
 public:
  explicit Seconds(double duration) : left(duration) {}

  bool IsOver(double elapsed) override { return left.Pass(elapsed); }

 private:
  Countdown left;
};

// Asked once a pass, first in the next one.
class Until final : public Wait {
 public:
  explicit Until(std::function<bool()> condition) : isTrue(std::move(condition)) {}

  bool IsOver(double) override { return isTrue(); }

 private:
  std::function<bool()> isTrue;
};

}  // namespace Engine
