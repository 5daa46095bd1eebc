#pragma once

#include <string>

#include "engine/core/console.h"
#include "engine/core/event.h"
#include "engine/scene/component.h"

// A failure that the engine reported.
struct ExceptionInfo {
  std::string condition;  // type and message
  std::string stackTrace;
};

// Where the game hears of the application's own life. Lies in the first scene and stays until the end.
class ApplicationHandler final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ApplicationHandler";

  static ApplicationHandler& Instance();  // fails before that scene is there

  Engine::Event<> onQuit;
  Engine::Event<> onPause;  // goes to the background
  Engine::Event<> onResume;
  Engine::Event<> onBack;  // the device's back key

  // Raised only while it is enabled.
  Engine::Event<const ExceptionInfo&> exception;
  void EnableCatchException(bool enable) { enableCatchException = enable; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;
  void Update() override;
  void OnApplicationPause() override { onPause.Raise(); }
  void OnApplicationResume() override { onResume.Raise(); }
  void OnApplicationQuit() override { onQuit.Raise(); }

 private:
  void LogCallback(const Engine::LogMessage& message);

  Engine::Subscription logMessages;
  bool enableCatchException = false;
};
