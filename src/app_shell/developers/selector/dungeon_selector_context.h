/*
 * Declares the selector scene's context and the view that begins it: once the view has started, it
 * makes a DungeonSelectorContext and hands it to Begin.
 */
#pragma once

#include "engine/context/context.h"

// Before a developer's run.
class DungeonSelectorContext final : public Engine::Context {
 private:
  void MapBindings() override;
  void OnRemove() override;
};

class DungeonSelectorContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "DungeonSelectorContextView";

  void OnStarted() override { Begin(std::make_shared<DungeonSelectorContext>()); }
};
