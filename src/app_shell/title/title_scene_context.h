/*
 * Declares the title context and the view that begins it: once started, the view hands a new
 * context to Begin, and the bindings and the popup follow from there.
 */
#pragma once

#include "engine/context/context.h"
#include "engine/context/signal.h"

class LoadTitleScenePopupSignal : public Engine::Signal<> {};

// The first screen: a new game or the saved one.
class TitleSceneContext final : public Engine::Context {
 private:
  void MapBindings() override;
  void Launch() override;
  void OnRemove() override;
};

class TitleSceneContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "TitleSceneContextView";

  void OnStarted() override { Begin(std::make_shared<TitleSceneContext>()); }
};
