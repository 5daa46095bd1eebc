#pragma once

#include <string>

#include "engine/scene/component.h"
#include "engine/tasks/task_scheduler.h"

namespace Engine {

// Runs tasks on behalf of its object: they stand still while the runner doesn't run, and end with it.
class TaskRunner final : public Component {
 public:
  static constexpr std::string_view TypeName = "Engine.TaskRunner";

  // The first step runs inside the call.
  TaskHandle Start(Task task, Segment segment = Segment::Update, std::string tag = "");

  void OnDestroyed() override;

  // For work that belongs to no object in particular; lasts as long as the application.
  static TaskRunner& Shared();
};

}  // namespace Engine
