#pragma once

#include <exception>
#include <string>

#include "engine/core/application_part.h"
#include "engine/core/event.h"

namespace Engine {

class SceneObject;

enum class LogLevel { Error, Assert, Warning, Log, Exception };

struct LogMessage {
  LogLevel level;
  std::string text;
  std::string trace;
  const SceneObject* context = nullptr;  // what the entry points at; valid only during the call
};

// The developers' console: three channels that end up in one stream. It stores and prints nothing; who
// wants to see the messages (the host, a test, the game's failure listener) subscribes. Whoever writes is
// often in the middle of a failure already, so no call here ever fails: when a listener does, the console
// says so.
class Console : public ApplicationPart<Console> {
 public:
  void Info(std::string text, const SceneObject* context = nullptr);
  void Warning(std::string text, const SceneObject* context = nullptr);
  // Also carries what is worse than an error: failed assertions and exceptions.
  void Error(std::string text, const SceneObject* context = nullptr, LogLevel level = LogLevel::Error);

  // For a failure that nobody above will handle.
  void ReportException(const std::exception_ptr& exception, const SceneObject* context = nullptr);

  Event<const LogMessage&> messages;

 private:
  void Tell(const LogMessage& message);

  bool isTellingOfAListener = false;
};

}  // namespace Engine
