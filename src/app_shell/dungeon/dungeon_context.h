#pragma once

#include "engine/context/context.h"

// A run of a dungeon, with all that it announces and asks for.
class DungeonContext : public Engine::Context {
 protected:
  void MapBindings() override;

 private:
  void Launch() override;
  void OnRemove() override;
};

class DungeonContextView final : public Engine::ContextView {
 public:
  static constexpr std::string_view TypeName = "DungeonContextView";

  void OnStarted() override;
};
