#pragma once

#include <fmt/format.h>

#include <exception>
#include <string>

#include "engine/core/console.h"
#include "engine/core/per_application.h"
#include "engine/math/color.h"

// The levels that can be silenced. Failed assertions and exceptions are always written.
struct LogSwitches {
  bool enableLogError = true;
  bool enableLogInfo = true;
  bool enableLogWarning = true;
};

// The one way from the game to the developers' console. An object is anything that {fmt} can print, or a
// pointer to it; a missing one is written as "Null". A silenced level doesn't turn its object into text.
class DLog {
 public:
  static constexpr Engine::Color DEFAULT_COLOR{};  // writes no colour tag
  static constexpr const char* STR_NULL = "Null";

  template <class T>
  static void Log(const T& object, const Engine::Color& color = DEFAULT_COLOR) {
    LogImpl(Engine::LogLevel::Log, object, color);
  }
  template <class T>
  static void LogWarning(const T& object) {
    LogImpl(Engine::LogLevel::Warning, object);
  }
  // The console points at the context, if there is one.
  template <class T>
  static void LogError(const T& object, const Engine::SceneObject* context = nullptr) {
    LogImpl(Engine::LogLevel::Error, object, DEFAULT_COLOR, context);
  }

  // Type, message and trace, as an error.
  static void LogException(const std::exception_ptr& exception);
  static void LogException(const std::exception& exception);

  // Runs what is to cost its caller nothing else when it fails: that is only logged.
  template <class Work>
  static void Guarded(const Work& work) {
    try {
      work();
    } catch (...) {
      LogException(std::current_exception());
    }
  }

  // What all of these come down to.
  template <class T>
  static void LogImpl(Engine::LogLevel level, const T& object, const Engine::Color& color = DEFAULT_COLOR,
                      const Engine::SceneObject* context = nullptr) {
    if (CanLog(level)) LogToConsole(level, TextOf(object), color, context);
  }

  static bool CanLog(Engine::LogLevel level);
  static inline const Engine::PerApplication<LogSwitches> switches;

 private:
  static void LogToConsole(Engine::LogLevel level, std::string text, const Engine::Color& color,
                           const Engine::SceneObject* context);

  static std::string TextOf(std::nullptr_t) { return STR_NULL; }
  static std::string TextOf(const char* text) { return text == nullptr ? STR_NULL : text; }
  template <class T>
  static std::string TextOf(const T& object) {
    if constexpr (requires { *object; }) {
      return object == nullptr ? STR_NULL : TextOf(*object);
    } else {
      return fmt::format("{}", object);
    }
  }
};
