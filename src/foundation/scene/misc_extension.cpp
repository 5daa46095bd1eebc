/*
 * Runs a callback once a view is registered, by polling in a task frame by frame.
 */
#include "foundation/scene/misc_extension.h"

#include "engine/tasks/task_runner.h"

namespace MiscExtension {
namespace {

// Both parameters are taken by value, because the coroutine outlives the call that started it.
Engine::Task CallOnceRegistered(Engine::Ref<Engine::View> view, std::function<void()> onFinish) {
  while (view && !view->IsRegistered()) co_await Engine::NextFrame();
  if (view) onFinish();
}

}  // namespace

bool IsNullOrEmpty(const std::vector<double>& numbers) { return numbers.empty(); }

void WaitUntilFinshRegister(Engine::View& view, std::function<void()> onFinish) {
  Engine::TaskRunner::Shared().Start(CallOnceRegistered(view, std::move(onFinish)));
}

}  // namespace MiscExtension
