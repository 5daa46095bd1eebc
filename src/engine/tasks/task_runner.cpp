/*
 * Hands tasks to the scheduler under this runner as their owner, and kills them all when the
 * runner is destroyed.
 */
#include "engine/tasks/task_runner.h"

#include "engine/core/per_application.h"
#include "engine/scene/scene_manager.h"

namespace Engine {

TaskHandle TaskRunner::Start(Task task, Segment segment, std::string tag) {
  return TaskScheduler::Current().Start(std::move(task), *this, segment, std::move(tag));
}

void TaskRunner::OnDestroyed() { TaskScheduler::Current().KillAllOf(*this); }

TaskRunner& TaskRunner::Shared() {
  static const PerApplication<Ref<TaskRunner>> shared;
  // Made at the first use, and again if the object that it was on has gone.
  if (!*shared) {
    SceneObject& object = NewObject("Tasks");
    SceneManager::Current().KeepAlive(object);
    *shared = object.Add<TaskRunner>();
  }
  return **shared;
}

}  // namespace Engine
