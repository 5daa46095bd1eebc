#pragma once

#include "characters/monster_navigator_component.h"
#include "engine/camera/camera.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/systems/entity_processing_system.h"

class LogicInterface;

// Points to the living monsters that are out of sight, after everyone has moved. Once a stage is cleared,
// nobody has to be looked for until the next one starts.
class DungeonNavigationSystem final
    : public EntityComponentProcessingSystem<MonsterNavigatorComponent, MovementComponent>,
      public std::enable_shared_from_this<DungeonNavigationSystem> {
 public:
  void FinishSetupDungeon(LogicInterface& driver);  // it does nothing before

 protected:
  void Process(Entity* entity, MonsterNavigatorComponent& arrow, MovementComponent& movement) override;

 private:
  bool ShouldPointTo(const Entity& monster, const MonsterNavigatorComponent& arrow) const;

  Engine::Ref<Engine::Camera> camera;
  bool isClearStage = false;
};
