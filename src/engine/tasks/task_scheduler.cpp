/*
 * Steps coroutines at most once a pass, from one list per segment. Start records a task, runs its
 * first step at once and returns a weak handle; Pass then asks the wait that the task last
 * awaited, and resumes the frame when that is over. A kill, a failure or the coroutine's return
 * sets a flag. The frame is destroyed once no step is running in it, while the record stays listed
 * until a pass of its segment ends.
 */
#include "engine/tasks/task_scheduler.h"

#include "engine/core/clock.h"
#include "engine/core/guarded.h"
#include "engine/tasks/task_runner.h"

namespace Engine {

struct TaskHandle::Running {
  Task task;
  Ref<TaskRunner> runner;
  std::string tag;
  int lastFrame = 0;
  bool paused = false;
  bool stepping = false;
  bool over = false;
};

// ---- handles ----

bool TaskHandle::IsOver() const {
  const auto task = running.lock();
  return task == nullptr || task->over;
}

void TaskHandle::Kill() const {
  if (const auto task = running.lock()) TaskScheduler::Kill(*task);
}

void TaskHandle::Pause() const {
  if (const auto task = running.lock()) task->paused = true;
}

void TaskHandle::Resume() const {
  if (const auto task = running.lock()) task->paused = false;
}

// ---- scheduler ----

TaskHandle TaskScheduler::Start(Task task, TaskRunner& runner, Segment segment, std::string tag) {
  const std::shared_ptr<Running> running(new Running{std::move(task), runner, std::move(tag)});
  // Listed before its first step, so that KillTagged or KillAllOf called from within that step
  // reach it too.
  segments[static_cast<std::size_t>(segment)].push_back(running);
  Step(*running, 0);
  return TaskHandle(running);
}

// The list only shrinks at the end of the pass, so a task that starts or kills others, or itself, is safe.
void TaskScheduler::Pass(Segment segment) {
  auto& tasks = segments[static_cast<std::size_t>(segment)];
  const Clock& clock = Clock::Current();
  const double elapsed = segment == Segment::Fixed ? clock.FixedStep() : clock.DeltaTime();
  bool anyOver = false;
  // Who starts meanwhile has had its first step and goes on with the next pass.
  for (std::size_t i = 0, count = tasks.size(); i < count; ++i) {
    // Refers to the record and not to the list's element, so it stays valid when a step starts a
    // task and the list reallocates.
    Running& task = *tasks[i];
    if (!task.runner) Kill(task);
    // A LateUpdate task started in the Update pass of frame 7 has lastFrame 7: that frame's
    // LateUpdate pass skips it, and it goes on in frame 8. Fixed passes are exempt, since several
    // can fall into one frame.
    const bool hadItsTurn = segment != Segment::Fixed && task.lastFrame == clock.FrameCount();
    if (!task.over && !task.paused && !hadItsTurn && task.runner->IsRunning()) Step(task, elapsed);
    anyOver = anyOver || task.over;
  }
  if (anyOver) std::erase_if(tasks, [](const auto& task) { return task->over; });
}

void TaskScheduler::Step(Running& running, double elapsed) {
  const auto frame = running.task.frame;
  // Null until the task first awaits something, which lets the first step resume without asking.
  Wait*& wait = frame.promise().wait;
  running.stepping = true;
  try {
    const bool goesOn = wait == nullptr || wait->IsOver(elapsed);
    // The wait's condition may itself have killed the task, which must then not be resumed.
    if (goesOn && !running.over) {
      running.lastFrame = Clock::Current().FrameCount();
      frame.resume();
      running.over = running.over || frame.done();
    }
  } catch (...) {
    running.over = true;
    const TaskRunner* const runner = running.runner.Get();
    Console::Current().ReportException(std::current_exception(),
                                       runner == nullptr ? nullptr : &runner->Object());
  }
  running.stepping = false;
  if (running.over) running.task.Drop();
}

void TaskScheduler::Kill(Running& running) {
  if (running.over) return;
  // Set before the frame goes, because destructors in the frame may call Kill on the same task
  // again.
  running.over = true;
  // One that ends itself is in the middle of a step; its frame goes after that.
  if (!running.stepping) running.task.Drop();
}

void TaskScheduler::KillTagged(std::string_view tag) {
  KillWhere([&](const Running& task) { return task.tag == tag; });
}

void TaskScheduler::KillAllOf(const TaskRunner& runner) {
  KillWhere([&](const Running& task) { return task.runner.Get() == &runner; });
}

int TaskScheduler::Count() const {
  std::ptrdiff_t count = 0;
  for (const auto& tasks : segments) {
    count += std::ranges::count_if(tasks, [](const auto& task) { return !task->over; });
  }
  return static_cast<int>(count);
}

template <class Match>
void TaskScheduler::KillWhere(const Match& match) {
  for (auto& tasks : segments) {
    // Goes by index and asks the size each time, as dropping a frame can run destructors that
    // start tasks.
    for (std::size_t i = 0; i < tasks.size(); ++i) {
      if (match(*tasks[i])) Kill(*tasks[i]);
    }
  }
}

}  // namespace Engine
