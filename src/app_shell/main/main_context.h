#pragma once

#include "engine/context/context.h"
#include "engine/context/signal.h"

class FinishSetupMainContextSignal : public Engine::Signal<> {};

// Between the runs: the main menu and all screens that it leads to.
class MainContext final : public Engine::Context {
 private:
  void MapBindings() override;
  void Launch() override;
  void OnRemove() override;
};

class MainContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "MainContextView";

  void OnStarted() override;
};
