#pragma once

#include <vector>

#include "characters/monster_navigator_component.h"
#include "engine/camera/camera.h"
#include "entity_world/systems/entity_processing_system.h"

class LogicInterface;

// Points to the living monsters that are out of sight, after everyone has moved, with an arrow for each. Once
// a stage is cleared, nobody has to be looked for until the next one starts. A failure in one monster is
// logged, and the others get their arrows.
class DungeonNavigationSystem final : public EntityProcessingSystemWithTime,
                                      public std::enable_shared_from_this<DungeonNavigationSystem> {
 public:
  DungeonNavigationSystem();

  void FinishSetupDungeon(LogicInterface& driver);  // it does nothing before

 protected:
  void Begin() override;
  void Process(Entity* entity, float deltaTime) override;
  void End() override;

 private:
  struct Arrow {
    MonsterNavigatorComponent* component;
    float outOfViewX;
    float height;
  };
  using Arrows = std::vector<Arrow>;
  void CheckPosition(const Entity& monster);
  static void ShowSpread(Arrows& arrows);
  bool ShouldPointTo(const Entity& monster, const MonsterNavigatorComponent& arrow) const;

  Engine::Ref<Engine::Camera> camera;
  bool isClearStage = false;
  Arrows left, right;  // those that this pass shows
};
