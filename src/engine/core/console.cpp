#include "engine/core/console.h"

namespace Engine {

void Console::Info(std::string text, const SceneObject* context) {
  messages.Raise({LogLevel::Log, std::move(text), "", context});
}

void Console::Warning(std::string text, const SceneObject* context) {
  messages.Raise({LogLevel::Warning, std::move(text), "", context});
}

void Console::Error(std::string text, const SceneObject* context, LogLevel level) {
  messages.Raise({level, std::move(text), "", context});
}

void Console::ReportException(const std::exception_ptr& exception, const SceneObject* context) {
  Failure failure = Describe(exception);
  messages.Raise(
      {LogLevel::Exception, failure.type + ": " + failure.message, std::move(failure.trace), context});
}

}  // namespace Engine
