#include "engine/tasks/timers.h"

#include <algorithm>

#include "engine/core/clock.h"
#include "engine/core/guarded.h"

namespace Engine {

// ---- handles ----

bool TimerHandle::IsOver() const { return Timers::Find(number) == nullptr; }

void TimerHandle::Kill() const {
  if (auto* const timer = Timers::Find(number)) timer->End();
}

void TimerHandle::Pause() const {
  if (auto* const timer = Timers::Find(number)) timer->paused = true;
}

void TimerHandle::Resume() const {
  if (auto* const timer = Timers::Find(number)) timer->paused = false;
}

// ---- one timer ----

// Over before its work is done: the work may start the next one and kill this one first.
void Timers::Timer::Call() {
  over = true;
  Guarded(nullptr, [this] { call(memory); });
  drop(memory);
}

void Timers::Timer::End() {
  if (!std::exchange(over, true)) drop(memory);
}

// ---- all of them ----

void Timers::Step() {
  const Clock& clock = Clock::Current();
  // Work can start others, at the end of the list; they count from the next frame on.
  for (std::size_t i = 0; i < running.size(); ++i) {
    Timer& timer = *running[i];
    if (timer.over || timer.paused || timer.startFrame == clock.FrameCount()) continue;
    if (timer.left.Pass(clock.DeltaTime())) timer.Call();
  }
  for (Timer* const timer : running) {
    if (timer->over) idle.push_back(timer);
  }
  std::erase_if(running, [](const Timer* timer) { return timer->over; });
}

Timers::Timer* Timers::Find(std::uint64_t number) {
  // Objects that go after the timers, at the application's end, still kill theirs.
  if (!Exists()) return nullptr;
  const auto& running = Current().running;
  const auto found =
      std::lower_bound(running.begin(), running.end(), number,
                       [](const Timer* timer, std::uint64_t wanted) { return timer->number < wanted; });
  return found == running.end() || (*found)->number != number || (*found)->over ? nullptr : *found;
}

Timers::Timer& Timers::Idle() {
  if (idle.empty()) idle.push_back(&timers.emplace_back());
  return *idle.back();
}

TimerHandle Timers::Begin(Timer& timer, double seconds) {
  idle.pop_back();
  running.push_back(&timer);
  timer.number = ++lastNumber;
  timer.left = Countdown(seconds);
  timer.startFrame = Clock::Current().FrameCount();
  timer.paused = false;
  timer.over = false;
  return TimerHandle(timer.number);
}

}  // namespace Engine
