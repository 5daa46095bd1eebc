/*
 * Registers component types by name, and the two kinds of spawn trigger under their common base
 * type, so that a map's data can refer to them; it has to run before such data is read.
 */
#include "dungeon/scene_components.h"

#include "dungeon/config/dungeon_spawn_config.h"
#include "dungeon/model/gate_effects.h"
#include "dungeon/run/dungeon_logic_driver.h"
#include "dungeon/run/stage_camera_controller.h"
#include "engine/scene/component_names.h"

void NameDungeonSceneComponents() {
  Engine::NameComponent<DungeonLogicDriver>();
  Engine::NameComponent<DungeonSpawnConfig>();
  Engine::NameComponent<GateOpeningOrClosingDuration>();
  Engine::NameComponent<StageCameraConfig>();
  Engine::RecordTypes<DungeonSpawnConfig::Trigger>::Add<DungeonSpawnConfig::TimeTrigger>();
  Engine::RecordTypes<DungeonSpawnConfig::Trigger>::Add<DungeonSpawnConfig::DistanceTrigger>();
}
