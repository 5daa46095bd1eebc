/*
 * Sequence chains each step onto the promise of the one before, so a rejection skips the remaining
 * steps; without steps the result has already resolved.
 */
#include "engine/tasks/promise.h"

#include "engine/core/console.h"

namespace Engine {

void ReportUnhandledRejection(const std::exception_ptr& reason) {
  if (Console::Exists()) Console::Current().ReportException(reason);
}

Promise<void> Sequence(std::vector<std::function<Promise<void>()>> steps) {
  Promise<void> done = Promise<void>::Resolved();
  for (auto& step : steps) done = done.Then(std::move(step));
  return done;
}

}  // namespace Engine
