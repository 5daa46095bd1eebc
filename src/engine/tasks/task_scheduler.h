#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/application_part.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"

namespace Engine {

class TaskRunner;

// The places in a frame at which tasks go on.
enum class Segment { Fixed, Update, LateUpdate };

// A cheap hold on a started task. It keeps nothing alive; once the task is over, every call is nothing.
class TaskHandle {
 public:
  TaskHandle() = default;

  bool IsOver() const;
  void Kill() const;
  void Pause() const;
  void Resume() const;

 private:
  friend class TaskScheduler;

  struct Running;
  explicit TaskHandle(std::weak_ptr<Running> task) : running(std::move(task)) {}

  std::weak_ptr<Running> running;
};

// Waits for the end of another task, however it comes about.
class Finished final : public Wait {
 public:
  explicit Finished(TaskHandle task) : awaited(std::move(task)) {}

  bool IsOver(double) override { return awaited.IsOver(); }

 private:
  TaskHandle awaited;
};

// All running tasks. They go on in the order in which they were started, each at most once in a frame (the
// fixed ones once a step). A task that fails is reported and ended, alone.
class TaskScheduler : public ApplicationPart<TaskScheduler> {
 public:
  TaskHandle Start(Task task, TaskRunner& runner, Segment segment, std::string tag);
  void KillTagged(std::string_view tag);
  void KillAllOf(const TaskRunner& runner);
  int Count() const;  // of those that aren't over

  // The frame's side.
  void Pass(Segment segment);

 private:
  friend class TaskHandle;

  using Running = TaskHandle::Running;
  template <class Match>
  void KillWhere(const Match& match);
  static void Step(Running& running, double elapsed);
  static void Kill(Running& running);

  std::array<std::vector<std::shared_ptr<Running>>, 3> segments;
};

}  // namespace Engine
