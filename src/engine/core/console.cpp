/*
 * Turns each kind of report into a LogMessage and passes it to all listeners through Tell.
 * Exceptions are taken apart into text and trace first. A listener's own failure comes back
 * through the same path as a new report, once.
 */
#include "engine/core/console.h"

namespace Engine {

void Console::Info(std::string text, const SceneObject* context) {
  Tell({LogLevel::Log, std::move(text), "", context});
}

void Console::Warning(std::string text, const SceneObject* context) {
  Tell({LogLevel::Warning, std::move(text), "", context});
}

void Console::Error(std::string text, const SceneObject* context, LogLevel level) {
  Tell({level, std::move(text), "", context});
}

void Console::ReportException(const std::exception_ptr& exception, const SceneObject* context) {
  Failure failure = Describe(exception);
  Tell({LogLevel::Exception, failure.type + ": " + failure.message, std::move(failure.trace), context});
}

void Console::Tell(const LogMessage& message) {
  const std::exception_ptr failure = messages.RaiseToAll(message);
  // A listener that fails at this too isn't worth a third attempt.
  if (failure == nullptr || isTellingOfAListener) return;
  // ReportException ends in Tell again, so without this flag a listener that fails each time would
  // recurse without end.
  isTellingOfAListener = true;
  ReportException(failure);
  isTellingOfAListener = false;
}

}  // namespace Engine
