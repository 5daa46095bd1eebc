#include "foundation/scene/application_handler.h"

#include "engine/core/per_application.h"
#include "engine/input/input.h"
#include "engine/scene/scene_manager.h"
#include "foundation/dlog.h"

namespace {

const Engine::PerApplication<Engine::Ref<ApplicationHandler>> instance;

}  // namespace

ApplicationHandler& ApplicationHandler::Instance() { return **instance; }

void ApplicationHandler::OnCreated() {
  *instance = *this;
  Engine::SceneManager::Current().KeepAlive(Object());
}

void ApplicationHandler::OnEnabled() {
  logMessages = Engine::Console::Current().messages.Subscribe(
      [this](const Engine::LogMessage& message) { LogCallback(message); });
}

void ApplicationHandler::OnDisabled() { Engine::Console::Current().messages.Unsubscribe(logMessages); }

void ApplicationHandler::Update() {
  if (Engine::Input::Current().WasPressed(Engine::Key::Escape)) onBack.Raise();
}

void ApplicationHandler::LogCallback(const Engine::LogMessage& message) {
  if (!enableCatchException || message.level != Engine::LogLevel::Exception) return;
  // A failure of this is logged as an error only: reported as an exception it would come back here for ever.
  DLog::Guarded([&] { exception.Raise({message.text, message.trace}); });
}
