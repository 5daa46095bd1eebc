#pragma once

#include "dungeon/run/dungeon_logic_driver.h"
#include "engine/scene/scene_object.h"

namespace Utils {

// Put beside the driver of a run, it gives developers who inspect the scene a hold on the run.
class EntityDashboard final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "EntityDashboard";

  void Update() override {
    if (!li) li = Object().Find<DungeonLogicDriver>();
  }

  Engine::Ref<DungeonLogicDriver> li;
};

}  // namespace Utils
