#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <deque>
#include <new>
#include <utility>
#include <vector>

#include "engine/core/application_part.h"
#include "engine/tasks/countdown.h"

namespace Engine {

// A cheap hold on a started timer. Once the timer has run out or was killed, every call is nothing.
class TimerHandle {
 public:
  TimerHandle() = default;

  bool IsOver() const;
  void Kill() const;
  void Pause() const;
  void Resume() const;

 private:
  friend class Timers;
  explicit TimerHandle(std::uint64_t timer) : number(timer) {}

  std::uint64_t number = 0;
};

// Work that is done once, after a while. For what starts and ends all the time during a fight: unlike a task,
// a timer costs no allocation. It belongs to no object, so its work must check whether what it needs is still
// there.
class Timers : public ApplicationPart<Timers> {
 public:
  // Scaled time, as in the wait of a task: 0 or less is the next frame, infinity is never. Those that run out
  // in the same frame are called in the order in which they were started; a failure is reported.
  template <std::invocable Work>
  TimerHandle Start(double seconds, Work work) {
    Timer& timer = Idle();
    timer.Keep(std::move(work));
    return Begin(timer, seconds);
  }

  // The frame's side.
  void Step();

 private:
  friend class TimerHandle;

  // Used again and again; its work lies in it.
  struct Timer {
    static constexpr std::size_t ROOM = 96;

    Timer() = default;
    Timer(const Timer&) = delete;
    Timer& operator=(const Timer&) = delete;
    ~Timer() { End(); }

    template <class Work>
    void Keep(Work work) {
      static_assert(sizeof(Work) <= ROOM && alignof(Work) <= alignof(std::max_align_t),
                    "keep what the work needs in an object, and only a pointer to it in the closure");
      new (memory) Work(std::move(work));
      call = [](void* kept) { (*static_cast<Work*>(kept))(); };
      drop = [](void* kept) { static_cast<Work*>(kept)->~Work(); };
    }
    void Call();
    void End();

    std::uint64_t number = 0;
    Countdown left{0};
    int startFrame = 0;
    bool paused = false;
    bool over = true;
    void (*call)(void* kept) = nullptr;
    void (*drop)(void* kept) = nullptr;
    alignas(std::max_align_t) std::byte memory[ROOM];
  };

  static Timer* Find(std::uint64_t number);
  Timer& Idle();
  TimerHandle Begin(Timer& timer, double seconds);

  std::deque<Timer> timers;
  std::vector<Timer*> running;  // by number; who is over leaves at the end of the next step
  std::vector<Timer*> idle;
  std::uint64_t lastNumber = 0;
};

}  // namespace Engine
