/*
 * Decides whether a level is written, turns exceptions into text and passes finished text to the
 * console. The templates in the header ask CanLog before they build a text, then end in
 * LogToConsole, which adds the colour and picks the console's method by level.
 */
#include "foundation/dlog.h"

using Engine::Color32;
using Engine::Console;
using Engine::LogLevel;

namespace {

std::string ColorToHex(const Color32& color) {
  // Two digits for each channel, alpha left out: 255, 128, 0 gives #ff8000.
  return fmt::format("#{:02x}{:02x}{:02x}", color.r, color.g, color.b);
}

std::string AddColorTag(const std::string& text, const std::string& hexColor) {
  return fmt::format("<color={1}>{0}</color>", text, hexColor);
}

std::string FullText(const Engine::Failure& failure) {
  const std::string_view lineBreak = failure.trace.empty() ? "" : "\n";
  return fmt::format("{}: {}{}{}", failure.type, failure.message, lineBreak, failure.trace);
}

}  // namespace

void DLog::LogException(const std::exception_ptr& exception) {
  // Asked here as well as in LogError, so that a silenced error doesn't cost the description of
  // the exception.
  if (CanLog(LogLevel::Error)) LogError(FullText(Engine::Describe(exception)));
}

void DLog::LogException(const std::exception& exception) {
  if (CanLog(LogLevel::Error)) LogError(FullText(Engine::Describe(exception)));
}

bool DLog::CanLog(LogLevel level) {
  switch (level) {
    case LogLevel::Error:
      return switches->enableLogError;
    case LogLevel::Warning:
      return switches->enableLogWarning;
    case LogLevel::Log:
      return switches->enableLogInfo;
    case LogLevel::Assert:
    case LogLevel::Exception:
      return true;
  }
  return true;
}

void DLog::LogToConsole(LogLevel level, std::string text, const Engine::Color& color,
                        const Engine::SceneObject* context) {
  if (color != DEFAULT_COLOR) text = AddColorTag(text, ColorToHex(Color32(color)));
  if (level == LogLevel::Log) {
    Console::Current().Info(std::move(text), context);
  } else if (level == LogLevel::Warning) {
    Console::Current().Warning(std::move(text), context);
  } else {
    // Errors, assertions and exceptions share this call; the level passed along keeps them apart.
    Console::Current().Error(std::move(text), context, level);
  }
}
