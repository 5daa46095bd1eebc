#pragma once

#include "engine/context/context.h"
#include "engine/context/signal.h"

class StartEntryContextSignal : public Engine::Signal<> {};

// The application's first context. It lives until the end and brings up the services that all scenes share.
class EntryContext final : public Engine::Context {
 public:
  static constexpr std::string_view TypeName = "EntryContext";

  // The game can't go on: the log gets the cause, and the player a word.
  void FailStart(const std::exception_ptr& cause) const;

 private:
  void MapBindings() override;
  void Launch() override;
};

class EntryContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "EntryContextView";

  void ShowFailure() { failure->SetActive(true); }

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;

 private:
  Engine::Ref<Engine::SceneObject> failure;
};
